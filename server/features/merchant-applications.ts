/*
 * Answers the calls behind a merchant's application for a collection service: the drop-down lists,
 * the upload of identity card photos and the application itself. Applying writes to two places,
 * the account's record and its settlement card, and then hands the record to the approvals, whose
 * callback later settles merchantStatus.
 */
import type { CodeLabel } from '@/kit/code-label';
import type { MerchantApplication } from '@/pages/my-merchant/personal-pay-apply/application-form';
import type { IdentityCard, Industry } from '@/pages/my-merchant/personal-pay-apply/pay-apply.service';
import { submit } from '../approvals';
import { storeUploads } from '../files';
import { Refusal, on } from '../platform';
import { settlementCardOf } from './settlement-cards';

on('GET rest/pay/helipay/payRegister/listMerchantCategoryDrop', (): CodeLabel[] => [
  { code: 'OFFLINE_RETAIL', label: '线下零售' },
  { code: 'CATERING', label: '餐饮/食品' },
  { code: 'RESIDENT_SERVICE', label: '居民生活服务' },
  { code: 'LEISURE', label: '休闲娱乐' },
  { code: 'EDUCATION', label: '教育培训' },
  { code: 'PARK', label: '产业园区、写字楼及配套商业综合运营服务' },
]);

on('GET rest/pay/alipay2/getIndustryType', (): Industry[] => [
  { code: '5812', name: '就餐场所和餐馆' },
  { code: '5411', name: '大型仓储式超级市场' },
  { code: '7299', name: '其他生活服务' },
]);

on('GET rest/pay/wxPayV3/getSettleType', (): Industry[] => [
  { code: '719', name: '餐饮' },
  { code: '716', name: '食品生鲜' },
  { code: '720', name: '其他生活缴费' },
]);

// The recognised text does not depend on the photo: isFront alone decides whether each stored
// picture comes back with a name and number or with the two validity dates.
on<{ isFront: boolean; file: string[] }>(
  'POST rest/profile/fileUploadDown/upload2Base64',
  ({ body: { isFront, file } }): IdentityCard[] =>
    storeUploads(file).map((photo) => ({
      ...photo,
      ocrObject: isFront
        ? { name: '顾晓芸', number: '33010619900307152X' }
        : { startTime1: '2019-06-12', failureTime: '2039-06-12' },
    })),
);

on<MerchantApplication>('POST rest/portal/merchantCollection/addApplyByMerchant', ({ body, user }) => {
  const { record } = user;
  if (record.merchantStatus !== '-1') throw new Refusal('您已提交过申请，请勿重复提交');
  // Both checks stand before the first write, so a refusal leaves record and card as they were.
  // The pattern takes digits only: 16 of them pass, but not when grouped by spaces.
  if (!/^\d{12,19}$/.test(body.settleBankNumber)) throw new Refusal('结算卡账号有误，请核对后重新提交');
  record.merchantStatus = '0';
  record.activeEnterpriseName = body.enterpriseName;
  Object.assign(settlementCardOf(user), {
    signName: body.enterpriseName,
    settleBankType: body.settleBankTypeView,
    accountName: body.openName,
    accountNo: body.settleBankNumber,
    bankCode: body.subBankNumber,
    bankName: body.openBank,
    bankProv: body.bankProvinceName,
    bankCity: body.bankCityName,
    bankBranch: body.openSubBank,
  });
  // The callback holds on to this same record, so the decision reaches the account whenever it is
  // made: 1 becomes "1", any other status "2".
  submit(record, user, `${body.enterpriseName}的收款申请`, (status) => {
    record.merchantStatus = status === 1 ? '1' : '2';
  });
});
