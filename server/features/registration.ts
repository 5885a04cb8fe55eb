/*
 * Handles sign-up and passwords on the shared accounts map, which is keyed by phone number.
 * Registration adds the account and signs it in at once; the password requests change the stored
 * account in place, so the next comparison uses the new value.
 */
import { accounts, addAccount, signIn } from '../accounts';
import { isRightCode } from '../captcha';
import { Refusal, on, onAnyone } from '../platform';

onAnyone('GET rest/portal/user/checkPhoneNoIsExist', ({ query }) => ({
  valid: !accounts.has(query['phoneNo'] ?? ''),
}));

onAnyone<Record<'phoneNo' | 'smsNum' | 'userPassword' | 'userPassword1' | 'activeUserType', string>>(
  'POST rest/portal/user/createUser',
  ({ body: { phoneNo, smsNum, userPassword, userPassword1, activeUserType }, query }) => {
    // The checks come before addAccount, so a refused request leaves no account behind.
    if (!isRightCode(phoneNo, smsNum, query['smsToken'] ?? ''))
      throw new Refusal('短信验证码错误，请返回重新输入');
    if (accounts.has(phoneNo)) throw new Refusal('当前手机号已注册！');
    if (userPassword !== userPassword1) throw new Refusal('两次密码不一致');
    return signIn(addAccount(phoneNo, userPassword, { activeUserType }));
  },
);

onAnyone('GET rest/portal/user/setUpPassword', ({ query }) => {
  const account = accounts.get(query['userAccount'] ?? '');
  if (!account) throw new Refusal('当前手机号尚未注册！');
  account.password = query['password'] ?? '';
  return { id: account.record.id };
});

// A wrong password is answered with false rather than a refusal, and so is a userId other than the
// user's own.
on<{ userId: string; oldPassword: string }>(
  'POST rest/portal/user/verifyPassword',
  ({ body, user }) => body.userId === user.record.id && body.oldPassword === user.password,
);

on<{ userId: string; password: string }>('POST rest/portal/user/updatePassword', ({ body, user }) => {
  user.password = body.password;
  return true;
});
