/*
 * Pins down how `payResultOf` reads raw message bodies: an object without a filled `errorMsg`
 * means paid, and anything but an object means nothing.
 */
import { payResultOf } from './payment-results';

describe('payment results', () => {
  it.each([
    ['{}', 'paid'],
    ['{"errorMsg":""}', 'paid'],
    ['{"errorMsg":null,"nextStep":{}}', 'paid'],
    ['{"errorMsg":"余额不足"}', 'failed'],
    ['', 'nothing'],
    ['支付成功', 'nothing'],
    ['null', 'nothing'],
    ['0', 'nothing'],
  ])('reads the message %j as %s', (body, meaning) => {
    const result = payResultOf(body);
    expect(result ? (result.errorMsg ? 'failed' : 'paid') : 'nothing').toBe(meaning);
  });
});
