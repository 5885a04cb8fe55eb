import { ValidationErrors } from '@angular/forms';

const CheckTipTexts: Record<string, string | ((detail: Record<string, unknown>) => string) | undefined> = {
  email: '邮箱格式有误，请重新输入',
  required: '请输入',
  naturalNum: '只能输入自然数',
  minlength: ({ requiredLength }) => `请输入大于或等于${requiredLength}个字符`,
  maxlength: ({ requiredLength }) => `请输入小于或等于${requiredLength}个字符`,
  min: ({ min }) => `请输入大于或等于${min}`,
  max: ({ max }) => `请输入小于或等于${max}`,
  idnum: '身份证格式有误，请重新输入',
  bankcard: '银行卡号长度是12-19位数字，请重新输入',
  integer: '请输入整数，且大于或等于0',
  nspecial: '请输入字母或中文',
  number: '请输入数字',
  money: ({ tips }) => String(tips),
  phone: '手机号码格式不正确，请重新输入',
  someLine: '没发现任何可操作的明细数据',
  socialCode: '请输入正确的统一社会信用代码',
};

/**
 * The tip for the first error of a field. A tip of the field's own, written as "required:请输入姓名", replaces the
 * usual one.
 */
export function tipOf(errors: ValidationErrors, customTips = '') {
  const [[key, detail] = ['', {}]] = Object.entries(errors);
  const own = customTips.split(';').find((tip) => tip.startsWith(`${key}:`));
  if (own) return own.split(':')[1] ?? '';
  const usual = CheckTipTexts[key] ?? '格式有误，请重新输入';
  return typeof usual === 'string' ? usual : usual(detail);
}

/** What a tip needs to know of a line in a form: its caption, its own tip, and how its value is entered. */
export interface AskedFor {
  label: string;
  tip?: string;
  as?: string;
  codes?: unknown;
  pick?: unknown;
}

const isTyped = ({ as = '', codes, pick }: AskedFor) =>
  as === 'area' || !(codes || pick || ['month', 'day', 'minute', 'radio', 'shown'].includes(as));

/** Asks for a value by its caption, as in "请选择性别". */
export const callFor = (line: AskedFor) => (isTyped(line) ? '请输入' : '请选择') + line.label;

/** The tip for a missing required value, in the form that `tipOf` takes. */
export const missingTip = (line: AskedFor) => `required:${line.tip ?? callFor(line)}`;
