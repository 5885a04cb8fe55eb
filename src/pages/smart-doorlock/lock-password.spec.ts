/*
 * Pins down the texts that the password helpers build: the message for sharing a password and the
 * message for the first field that fails. Each case changes a few fields of one valid user.
 */
import { faultIn, passwordText } from './lock-password';

const user = {
  name: '宋雨桐',
  passwords: '038816',
  giveNumberType: 0,
  giveNumber: 0,
  pwdStartTime: null,
  pwdEndTime: null,
};
const start = { pwdStartTime: '2026-05-01 09:00' };
/**
 * The end lies before the start, and the cases that use it still expect no fault: only presence is
 * checked.
 */
const period = { ...start, pwdEndTime: '2026-05-01 08:00' };

describe('lock passwords', () => {
  it.each([
    [null, false, '开锁密码：038816。按门锁键盘上的“#”键'],
    ['', true, '开锁密码：038816。按门锁键盘上的“9#”键'],
    ['2026-5-4 8:00', true, '开锁密码：038816,有效截止时间：2026-5-4 8:00。按门锁键盘上的“9#”键'],
  ])('are shared with the end %j and the key to press', (pwdEndTime, isNb, beginning) => {
    expect(passwordText({ ...user, pwdEndTime }, isNb)).toBe(
      `${beginning}同步后使用。请注意妥善保管密码，切勿告诉他人。`,
    );
  });

  // Several cases break two rules at once to fix the order of the checks. ' ' and '0.0' count as
  // zero, while '多次' becomes NaN and passes.
  it.each([
    ['', {}],
    ['', { giveNumber: '多次' }],
    ['', { giveNumberType: 1, giveNumber: '5', ...period }],
    ['', { giveNumberType: 1, giveNumber: '多次', ...period }],
    ['不能设置000000', { passwords: '000000', name: '', giveNumberType: 1 }],
    ['自定义授权次数,授权次数不能为0', { name: '', giveNumberType: '1', giveNumber: ' ' }],
    ['自定义授权次数,授权次数不能为0', { name: '', giveNumberType: 1, giveNumber: '0.0' }],
    ['用户名不能为空', { name: null }],
    ['用户名不能为空', { name: ' ', giveNumberType: 1, giveNumber: 5 }],
    ['自定义授权次数,授权时间不能为空', { passwords: '', giveNumberType: 1, giveNumber: 5, ...start }],
    ['开锁密码必须为6位数字', { passwords: '12345' }],
    ['开锁密码必须为6位数字', { passwords: '1234.6' }],
  ])('show the message %j for %j', (fault, typed) => {
    expect(faultIn({ ...user, ...typed })).toBe(fault);
  });
});
