/*
 * Supplies the code lists behind the app's choices and labels. One group is written as compact
 * text, parsed once at load and sent as a whole; the other is looked up by parent code on request.
 * The two replies differ in shape: `code` and `label` in the first, `dataCode` and `dataName` in
 * the second.
 */
import type { CodeLabel } from '@/kit/code-label';
import { on, onAnyone } from '../platform';

/** The vocabularies that an installation keeps itself, each as `code label` pairs. */
const vocabularies: Record<string, string> = {
  UNITCODE: 'GE 个,TAI 台,JIAN 件,HE 盒,BAO 包,ZHANG 张,MI 米,QIANKE 千克,TAO 套,PING 瓶',
  USEWAY: 'OFFICE 办公,REPAIR 维修,PROJECT 工程,WELFARE 员工福利,OTHER 其他',
  MATERIALGENRE: 'FIXED 固定资产,CONSUMABLE 低值易耗品,SPARE 备品备件',
  invoiceType: '1 增值税普通发票,2 增值税专用发票,0 不开票',
  color: 'WHITE 白色,BLACK 黑色,GREY 灰色,WOOD 原木色',
  assetStatus: '0 完好,1 轻微损坏,2 损坏,3 丢失',
  CheckOutReturnPremium: 'BZJ 保证金,SDF 水电费,ZJ 租金,WYF 物业费',
  bankCardType: '1 借记卡,2 贷记卡,3 对公账户',
  'search-floor': '1-5 5层以下,6-10 6-10层,11-20 11-20层,21-99 20层以上',
  staff_type:
    'staff_type.YGLXZS 正式,staff_type.YGLX-01 内部员工,staff_type.YGLXPQ 派遣,staff_type.YGLXSXS 实习生,staff_type.YGLX-02 外部员工',
  staff_status: 'incumbency 在职,Internship 实习,probation_period 试用期,suspension 停职,quit 已离职',
  education: '1 初中及以下,2 高中,3 大专,4 本科,5 硕士,6 博士',
  hr_contract_type: '1 固定期限劳动合同,2 无固定期限劳动合同,3 实习协议',
  hr_contract_number: '1 首次签订,2 第一次续签,3 第二次续签',
  healthy_type: '1 健康,2 良好,3 一般',
  english_level: '1 四级以下,2 四级,3 六级,4 专业八级',
  computer_level: '1 一般,2 熟练,3 精通',
};

/**
 * Entries are split at commas and keep the order of the text, so for `invoiceType` the code 0
 * stays last. As keys of an object such numbers would be sorted.
 */
const dictionary: Record<string, CodeLabel[]> = Object.fromEntries(
  Object.entries(vocabularies).map(([name, entries]) => [
    name,
    entries.split(',').map((entry) => {
      // `GE 个` gives the code GE and the label 个. A label must contain neither comma nor space: a
      // comma would start a new entry, and what follows a second space is lost.
      const [code = '', label = ''] = entry.split(' ');
      return { code, label, constant: '' };
    }),
  ]),
);

// The same object is sent on each request, as nothing here changes it after loading.
onAnyone('POST rest/portal/frontend/listDatadict', () => dictionary);

/** Vocabularies that the profile server keeps, by their parent's code. */
const children: Record<string, Record<string, string>> = {
  APPLYTYPE: {
    ZJFP: '租金',
    FWFP: '物业费',
    HHFP: '租金物业',
    BZJ_TYPE: '保证金',
    SDYJ_TYPE: '水电押金',
    SDYE_TYPE: '水电余额',
    LSFY: '临时费用',
    BXDJF: '报修费',
  },
  whereUsed: {
    office: '办公',
    shop: '商铺',
    apartment: '公寓',
    depository: '仓库',
    workshop: '厂房',
    house: '住宅',
  },
};

/**
 * An unknown parent code gives an empty list, not an error.
 */
const childrenOf = ({ body }: { body: { parentCode: string } }) =>
  Object.entries(children[body.parentCode] ?? {}).map(([dataCode, dataName]) => ({ dataCode, dataName }));
on('POST rest/profile/datadict/listAllToJson', childrenOf);
// Shares its function with the call above, so both give the same entries for a parent code.
onAnyone('POST rest/profile/datadict/searchDatadicts', childrenOf);
