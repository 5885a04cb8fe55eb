/*
 * Checks that the channel type, as text or number, leads to the right calls for the account and
 * the payments.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { AccountBalanceService, ChannelType, isDirect } from './account-balance.service';

describe('AccountBalanceService', () => {
  const own = [
    'pay/helipay/merchantEntry/queryCurrentEnterpriseRegister',
    'pay/bankOrder/billReportMerchant',
  ];
  const direct = ['portal/merchantCollection/queryApply', 'pay/bankOrder/billReportMerchantWxAli'];

  // An empty or undefined type uses the same calls as type 2, yet `isDirect` is false for it.
  // Falling back to those calls does not make a merchant direct.
  it.each<[ChannelType, string[], boolean]>([
    ['1', own, false],
    [1, own, false],
    ['2', direct, true],
    [2, direct, true],
    ['', direct, false],
    [undefined, direct, false],
  ])('asks for a merchant of type %j where its channel is', (type, calls, isShownAsDirect) => {
    TestBed.configureTestingModule({ providers: [provideHttpClient(), provideHttpClientTesting()] });
    const account = TestBed.inject(AccountBalanceService);
    account.getAccountInfo(type).subscribe();
    account.billReport({ page: 1, pageSize: 10 }, {}, type).subscribe();
    // Collects all requests in the order they were made, so the account comes before the payments.
    const asked = TestBed.inject(HttpTestingController).match(() => true);
    // Compares only what follows "/rest/", which keeps the server's address out of the test.
    expect(asked.map(({ request }) => request.url.split('/rest/')[1])).toEqual(calls);
    expect(isDirect(type)).toBe(isShownAsDirect);
  });
});
