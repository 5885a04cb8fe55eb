/*
 * Pins down how status, label, code and name of a coupon decide its tab, its wording and whether
 * it can be given. The functions are pure, so the tables need no Angular setup.
 */
import { maskAccount, mayGive, tabOf, useOf } from './cash-coupon';

describe('a cash coupon', () => {
  // With status 1 only the label 0 leads to a tab, as number or as text. Status 2 with no
  // transfers left shows that a listed coupon need not be givable.
  it.each([
    [{ status: 0, remainNumOfTransfers: 2 }, '未使用', false],
    [{ status: 1, label: 0, remainNumOfTransfers: 1 }, '未使用', true],
    [{ status: '1', label: '0', remainNumOfTransfers: 1 }, '未使用', true],
    [{ status: 1, label: 1, remainNumOfTransfers: 1 }, undefined, false],
    [{ status: 1, label: null, remainNumOfTransfers: 1 }, undefined, false],
    [{ status: 2, remainNumOfTransfers: 1 }, '未使用', true],
    [{ status: 2, remainNumOfTransfers: 0 }, '未使用', false],
    [{ status: 4, remainNumOfTransfers: 1 }, undefined, false],
    [{ status: 5, remainNumOfTransfers: 1 }, '已赠送', false],
  ])('%o is listed under %s and may be given: %s', (coupon, tab, givable) => {
    expect(tabOf(coupon)).toBe(tab);
    expect(mayGive(coupon)).toBe(givable);
  });

  // '水电' has no third character and falls back to the code. In the last row the name has 水 there,
  // but the code is not the shared one.
  it.each([
    ['CLOUD_SERVICES', '现金券', '云服务现金券'],
    ['INTELLECT_HYDROPOWER', '通用硬件折扣', '硬件通用现金折扣'],
    ['INTELLECT_HYDROPOWER', '智能水电折扣', '智能水电现金折扣'],
    ['INTELLECT_HYDROPOWER', '水电', 'INTELLECT_HYDROPOWER'],
    ['INTELLECT_HYDROPOWER', null, 'INTELLECT_HYDROPOWER'],
    ['OTHER', '智能水电折扣', 'OTHER'],
  ])('for %s named %s reads %s', (couponUseType, couponName, use) =>
    expect(useOf({ couponUseType, couponName })).toBe(use),
  );

  // 'lin' ends before the last four digits would start, so nothing follows the stars.
  it.each([
    ['13812345678', '138****5678'],
    ['lin', 'lin****'],
    [null, ''],
  ])('given to %s shows %s', (account, masked) => expect(maskAccount(account)).toBe(masked));
});
