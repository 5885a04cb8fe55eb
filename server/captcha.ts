import { randomUUID } from 'node:crypto';
import { Content, Outcome, Refusal, onAnyone } from './platform';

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

/** The codes that a person has to read in a picture, by token. */
const pictures = new Map<string, string>();

// This token stands beside the reply's object.
onAnyone('GET rest/portal/captcha/getImgToken', () => {
  const imgToken = randomUUID();
  pictures.set(imgToken, String(Math.random()).slice(2, 6));
  return Object.assign(new Outcome(0), { imgToken });
});
onAnyone('GET rest/portal/captcha/getImgCaptcha', ({ query }) => {
  const digits = [...(pictures.get(query['imgToken'] ?? '') ?? '')].map(
    (digit, place) =>
      `<text x="${12 + place * 28}" y="${34 + (place % 2) * 6}" rotate="${place * 9 - 14}">${digit}</text>`,
  );
  return new Content(
    'image/svg+xml',
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 130 54" font-family="serif" font-size="32" fill="#35507a">
    <rect width="130" height="54" fill="#e8eef7"/>${digits.join('')}
    <path d="M0 38Q40 4 70 30T130 16M0 14Q50 50 130 36" fill="none" stroke="#9fb3d1" stroke-width="2"/></svg>`,
  );
});
onAnyone('GET rest/portal/captcha/sendSms', (call) => {
  const { imgToken = '', imgCaptcha } = call.query;
  if (pictures.get(imgToken) !== imgCaptcha) throw new Refusal('图片验证码错误');
  return send(call);
});
