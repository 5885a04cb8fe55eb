import { recordIn } from './replies';

describe('the body of a message', () => {
  it.each([
    ['{}', {}],
    ['{"errorMsg":"余额不足"}', { errorMsg: '余额不足' }],
    ['', undefined],
    ['支付成功', undefined],
    ['null', undefined],
    ['0', undefined],
  ])('%j holds %j', (body, record) => {
    expect(recordIn(body)).toEqual(record);
  });
});
