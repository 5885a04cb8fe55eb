/*
 * Describes the rows and photos of the application as data, which the page both draws and checks
 * when the form is submitted. Keys are typed by the fields of the application, so a misspelt one
 * does not compile. What differs between a person and a company is decided here from the merchant
 * type, while the parts that need the state of the page, the region picker and the last day, are
 * passed in.
 */
import { AttachmentRecord } from '@/kit/attachment';
import { DictConstants } from '@/kit/dict-constants';
import { PictureUpload } from '@/providers/tq-upload-service';
import { FieldRow } from '@/widgets/field-rows/field-rows';
import { MerchantApplication, RegisterType } from './application-form';

export type Row = FieldRow<MerchantApplication>;

type Photos = readonly AttachmentRecord[];
/**
 * Keeps the fields whose value is a list of attachments. The others turn into `never` and drop out
 * of the union: `doorHeadAttachment` stays, `phone` goes.
 */
type PhotoKey = {
  [Key in keyof MerchantApplication]: MerchantApplication[Key] extends Photos ? Key : never;
}[keyof MerchantApplication];

/** A photo that the application asks for. */
export interface PhotoTile {
  key: PhotoKey;
  label: string;
  /** Shown when it is missing. */
  tip: string;
  upload: PictureUpload;
  sample?: string;
}

/**
 * 门头照 alone gives the tip 请上传门头照 and the failure text 门头照上传失败，请重新上传. `upload` is spread last, so
 * what it names wins over these defaults, and `asked` changes only the tip.
 */
const photo = (key: PhotoKey, label: string, upload: PictureUpload = {}, asked = label): PhotoTile => ({
  key,
  label,
  tip: `请上传${asked}`,
  upload: {
    path: 'rest/profile/fileUploadDown/uploadBase64',
    limit: 1,
    edit: false,
    failure: `${label}上传失败，请重新上传`,
    ...upload,
  },
});

/** The server also reads the text on an identity card. */
const identityCard = (key: PhotoKey, label: string, isFront: boolean): PhotoTile => ({
  ...photo(key, label, {
    path: 'rest/profile/fileUploadDown/upload2Base64',
    // A function, because the file is known only at the time of the upload. The limit and the ban
    // on editing still come from `photo`.
    body: (file) => ({ ocrType: 'idcard', isFront, isCheck: 1, file }),
    failure: `${label}照片上传失败，请重新上传`,
  }),
  sample: `assets/merchant/id-${isFront ? 'front' : 'back'}.svg`,
});

export const identityCards = [
  identityCard('idCardFrontAttach', '身份证正面', true),
  identityCard('idCardBackAttach', '身份证反面', false),
];
/**
 * A list of one, since `ApplicationPhotos` takes lists and the page spreads it into a section.
 */
export const settlementCard = [photo('legalCardAttach', '结算卡照片')];
const attachments = [
  photo('doorHeadAttachment', '门头照'),
  photo('doorInsideAttach', '室内场景照'),
  photo('settleIdCardFrontAttach', '结算人身份正面'),
  photo('settleIdCardBackAttach', '结算人身份反面'),
  photo('busiLiscenseAttach', '营业执照'),
  photo(
    'accountOpenLicenseAttachment',
    '开户许可证',
    { failure: '开铺许可证上传失败，请重新上传' },
    '开铺许可证',
  ),
];
const companyAttachments = [
  photo('settleSpecifyAttach', '结算账户指定书'),
  photo('handIdCardAttach', '结算人手持身份证', { failure: '结算人手持身份证传失败，请重新上传' }),
  photo('handBankCardAttach', '结算人手持结算卡'),
];
/**
 * A company gets the shared photos first and its own after them, in a new list, so the shared one
 * stays unchanged.
 */
export const attachmentsOf = (type: RegisterType) =>
  type === 'PERSON' ? attachments : [...attachments, ...companyAttachments];

/**
 * Writes the same field as the row 姓名 that `identityRows` gives a person, so the two show one
 * value.
 */
export const merchantName: Row = { key: 'enterpriseName', label: '商户名称', tip: '商户名称' };

/** The rows about the applicant. A person gives their own name, a company that of its legal representative. */
export function identityRows(
  type: RegisterType,
  region: Pick<Row, 'pick' | 'text'>,
  lastDay: () => string,
): Row[] {
  const isCompany = type === 'ENTERPRISE';
  // `lastDay` is handed on without being called, so that the limit can follow a first day chosen
  // later. `region` is spread last and adds the picker and its text to the row.
  return [
    isCompany ? { key: 'legalName', label: '法人姓名' } : { key: 'enterpriseName', label: '姓名' },
    {
      key: 'certificateNumber',
      label: isCompany ? '法人身份证号码' : '身份证号码',
      placeholder: '请输入身份证号码',
      tip: '请输入身份证号码',
    },
    { key: 'IdCardType', label: '身份证类型', codes: DictConstants.IdCardTypeArr, replaceOnly: true },
    { key: 'cardPeriodBegin', label: '身份证生效日期', as: 'day' },
    { key: 'cardPeriodEnd', label: '身份证失效日期', as: 'day', max: lastDay },
    { key: 'busiLiscenseNo', label: '营业执照号码', marked: isCompany },
    { key: 'region', label: '选择地址', placeholder: '请选择地址', tip: '请选择地址', ...region },
    {
      key: 'address',
      label: '通讯地址',
      placeholder: '详细地址(如街道,小区,乡镇,村)',
      tip: '请输入通讯地址',
    },
    { key: 'contactName', label: '联系人' },
    { key: 'phone', label: '联系电话', as: 'phone' },
    { key: 'email', label: '联系邮箱', marked: true },
    { key: 'aliAccount', label: '支付宝账号' },
  ];
}
