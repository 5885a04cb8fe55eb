/*
 * Offers a searchable list of bank branches for payouts. The branches are built once at load by
 * crossing the banks with the places and their branch names; requests then filter that fixed list
 * and cut a page from it.
 */
import type { BankBranch, BranchFilter } from '@/pages/my-merchant/personal-pay-apply/pay-apply.service';
import type { FilterMap } from '@/kit/replies';
import { Filter, matching, on, pageOf } from '../platform';

const banks = [
  ['102', '中国工商银行', '中国工商银行股份有限公司'],
  ['103', '中国农业银行', '中国农业银行股份有限公司'],
  ['105', '中国建设银行', '中国建设银行股份有限公司'],
  ['308', '招商银行', '招商银行股份有限公司'],
  ['313', '杭州银行', '杭州银行股份有限公司'],
] as const;
const places = [
  [
    '浙江省',
    '杭州市',
    '3310',
    ['杭州滨江支行', '杭州高新技术产业开发区科技金融服务中心支行', '杭州西湖支行'],
  ],
  ['上海', '上海市', '2900', ['上海张江支行', '上海徐汇支行']],
  ['江苏省', '南京市', '3010', ['南京玄武支行']],
] as const;

const branches = banks.flatMap(([bankCode, bankName, company], bank) =>
  places.flatMap(([provinceName, cityName, cityCode, names], place) =>
    names.map((name, index): BankBranch => {
      // Unique as long as a place has at most three names and a bank stays below ten: the fifth
      // bank's last branch gets 4 * 10 + 2 * 3 + 0 + 1 = 47. Its code then ends in 10000 + 47 *
      // 137 = 16439.
      const number = bank * 10 + place * 3 + index + 1;
      return {
        id: `branch-${String(number).padStart(3, '0')}`,
        bankName,
        subbranchName: company + name,
        subbranchCode: `${bankCode}${cityCode}${String(10000 + number * 137)}`,
        provinceName,
        cityName,
      };
    }),
  ),
);

on<Filter<FilterMap<BranchFilter>>>('POST rest/pay/helipay/payBankSubbranch/list', ({ body }) => {
  const { bankName, subbranchName, regionLike } = body.map ?? {};
  // The region is sought in province and city joined, so a text spanning both matches too; without
  // a region all branches pass.
  const found = branches
    .filter(matching({ bankName, subbranchName }))
    .filter(({ provinceName, cityName }) => `${provinceName}${cityName}`.includes(regionLike ?? ''));
  return pageOf(found, body);
});
