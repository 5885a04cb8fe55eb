/*
 * Keeps one settlement card per account and serves it to several queries. An alteration changes
 * that same object in place, so the queries that follow show the new account. Further calls give
 * the administrator's phone number, the company data and a document to download.
 */
import { BankList } from '@/kit/bank-list';
import type {
  MerchantCompany,
  SettlementAccountInfo,
} from '@/pages/my-merchant/account-balance/account-balance.service';
import type {
  CleanCardInfo,
  SettleCardAlteration,
} from '@/pages/my-merchant/account-balance/verification-identity/debit-card-edit/debit-card-edit.service';
import { accounts, perAccount } from '../accounts';
import { Content, Refusal, on, onAnyone } from '../platform';

type Card = CleanCardInfo & SettlementAccountInfo;

/** The account that a merchant's takings go to. */
export const settlementCardOf = perAccount(({ record }): Card => ({
  merchantNo: `E18${record.phoneNo.slice(3)}`,
  signName: record.activeEnterpriseName,
  settlementPeriod: 'T+1',
  settleBankType: 'TOPUBLIC',
  accountName: '杭州江南小馆餐饮管理有限公司',
  accountNo: '571908263110801',
  bankCode: '308331010234',
  bankName: '招商银行',
  bankProv: '浙江省',
  bankCity: '杭州市',
  bankBranch: '招商银行股份有限公司杭州高新技术产业开发区科技支行',
}));

on('GET rest/pay/helipay/merchantEntry/queryCurrentEnterpriseRegister', ({ user }) => settlementCardOf(user));
on('GET rest/portal/merchantCollection/queryApply', ({ user }) => settlementCardOf(user));
// Gives six fields of the card, without the bank's name, place and branch.
on('GET rest/pay/helipay/payRegister/getOriginalCleanCardInfoByMerchant', ({ user }): CleanCardInfo => {
  const { signName, merchantNo, accountName, accountNo, settleBankType, bankCode } = settlementCardOf(user);
  return { signName, merchantNo, accountName, accountNo, settleBankType, bankCode };
});

on<SettleCardAlteration>('POST rest/pay/helipay/merchantEntry/settlementCardAlteration', ({ body, user }) => {
  // Runs before any assignment, so a refused number leaves the card as it was.
  if (!/^\d{12,19}$/.test(body.updateAccountNo)) throw new Refusal('结算卡号有误，请核对后重新提交');
  const bankCode = body.updateBankCode;
  const card = settlementCardOf(user);
  Object.assign(card, {
    accountName: body.updateAccountName,
    accountNo: body.updateAccountNo,
    settleBankType: body.updateSettleBankType,
  });
  // With an unchanged bank code the bank's name, place and branch still hold and are kept.
  if (bankCode === card.bankCode) return;
  // The first three digits name the bank.
  const bank = BankList.find(({ code }) => String(code).startsWith(bankCode.slice(0, 3)));
  // Place and branch belonged to the former bank and are cleared. For a code such as 308331010234
  // the search uses 308; if no bank matches, the name becomes undefined.
  Object.assign(card, { bankCode, bankName: bank?.label, bankProv: null, bankCity: null, bankBranch: null });
});

// The phone number that confirms a change of the card. The address ends with the user's id.
for (const { record } of accounts.values())
  on(`GET rest/pay/helipay/payRegister/getAdminUserPhoneNo/${record.adminUserId}`, () => record.phoneNo);

on('GET rest/portal/userEnterprise/getByLoginUser', ({ user }): MerchantCompany => ({
  enterpriseType: user.record.activeUserType === 'merchantPartner' ? 'PERSON' : 'ENTERPRISE',
  legalUser: '顾晓芸',
  telePhone: user.record.phoneNo,
  businessLicense: '91330108MA2B0TW51K',
  address: null,
}));

onAnyone(
  'GET assets/appdownload/helibao_specifysettment_new.doc',
  () =>
    new Content(
      'application/msword',
      '{\\rtf1\\ansi\\ansicpg936 \\u32467?\\u31639?\\u36134?\\u25143?\\u25351?\\u23450?\\u20070?}',
    ),
);
