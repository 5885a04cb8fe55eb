import { digits, randomText } from '@/kit/random-text';
import { FieldRow } from '@/widgets/field-rows/field-rows';
import { LockPassword, LockUser } from './smart-doorlock.service';

/** Whether the password has arrived on the lock. */
export const isSynced = ({ docStatus }: LockUser) => String(docStatus) === '1';

/** What its holder needs to know of a password. */
export type SharedPassword = Pick<LockPassword, 'passwords'> & Partial<LockPassword>;

/** Tells the holder of a password how to use it. */
export function passwordText({ passwords, pwdEndTime }: SharedPassword, isNb: boolean) {
  const end = pwdEndTime ? `,有效截止时间：${pwdEndTime}` : '';
  const key = isNb ? '9#' : '#';
  return `开锁密码：${passwords}${end}。按门锁键盘上的“${key}”键同步后使用。请注意妥善保管密码，切勿告诉他人。`;
}

/** Returns the message for digits that are invalid, or an empty text. */
export const faultInDigits = (passwords: string) =>
  /^\d{6}$/.test(passwords) ? '' : '开锁密码必须为6位数字';

/** Returns the message for the first invalid field, or an empty text. */
export function faultIn(user: LockPassword) {
  const isCounted = String(user.giveNumberType) === '1';
  if (user.passwords === '000000') return '不能设置000000';
  if (isCounted && Number(user.giveNumber) === 0) return '自定义授权次数,授权次数不能为0';
  if (!user.name?.trim()) return '用户名不能为空';
  if (isCounted && !(user.pwdStartTime && user.pwdEndTime)) return '自定义授权次数,授权时间不能为空';
  return faultInDigits(user.passwords);
}

export const passwordRow: FieldRow<LockPassword> = {
  key: 'passwords',
  label: '设置开锁密码',
  placeholder: '请输入开锁密码',
  as: 'digits',
  maxLength: 6,
};

export const randomPassword = () => randomText(6, digits);
