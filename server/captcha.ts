import { randomUUID } from 'node:crypto';
import { Outcome, onAnyone } from './platform';

/** No text message leaves this machine, so every code is the same. */
export const demoCode = '123456';
const sent = new Map<string, string>();

function send({ query }: { query: Record<string, string> }) {
  const token = randomUUID();
  sent.set(token, query['phoneNo'] ?? '');
  return token;
}
onAnyone('GET rest/portal/captcha/sendSmsCode', send);
onAnyone('GET rest/portal/captcha/sendSmsTenantry', send);

/** Whether the code is the one that went to this number under this token. */
export const isRightCode = (phoneNo: string, typed: string, token: string) =>
  typed === demoCode && sent.get(token) === phoneNo;

onAnyone('GET rest/portal/captcha/verifySmsCaptcha', ({ query }) => {
  const { phoneNo = '', smsCaptcha = '', smsToken = '' } = query;
  return isRightCode(phoneNo, smsCaptcha, smsToken) || new Outcome(1, '验证码错误', false);
});
