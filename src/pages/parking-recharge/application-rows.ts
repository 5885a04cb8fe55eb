import { CodeLabel } from '@/kit/code-label';
import { DictConstants } from '@/kit/dict-constants';
import { LabelRow } from '@/widgets/label-rows/label-rows';
import { MonthCardApplication } from './parking-cards.service';

export const applicationTypes: readonly CodeLabel[] = [
  { code: '0', label: '开卡' },
  { code: '1', label: '修改车牌号' },
];

/** The server has two codes for a refusal; one of them is enough to filter by. */
const statuses: readonly CodeLabel[] = [...DictConstants.APPLYSTATUS, { code: '7', label: '审核不通过' }];

type Rows = readonly LabelRow<MonthCardApplication>[];

/** What the lists show of an application. */
export const summaryRows: Rows = [
  { label: '车主姓名', key: 'ownerName' },
  { label: '车牌号码', key: 'carNumber' },
  { label: '申请状态', key: 'applyStatus', codes: statuses, tone: 'accent-text' },
  { label: '申请时间', key: 'applyTime', as: 'day' },
];

/** What the applicant has filled in. */
export const applicantRows: Rows = [
  { label: '车主姓名', key: 'ownerName' },
  { label: '手机号码', key: 'phoneNo' },
  { label: '性别', key: 'sex', codes: DictConstants.SEX },
  { label: '所属公司', key: 'companyName' },
  { label: '车牌号码', key: 'carNumber' },
  { label: '身份证号码', key: 'identityNo' },
  { label: '车辆型号', key: 'carModel' },
  { label: '车辆颜色', key: 'carColor', codes: DictConstants.CARCOLOR },
  { label: '备注', key: 'remark' },
];

/** How the review of the application went. */
export const reviewRows: Rows = [
  { label: '申请单号', key: 'applyNo' },
  { label: '申请类型', key: 'applyType', codes: applicationTypes },
  { label: '申请时间', key: 'applyTime', as: 'day' },
  { label: '审核人', key: 'auditName' },
  { label: '申请状态', key: 'applyStatus', codes: statuses },
  { label: '审核意见', key: 'auditRemark' },
];
