import { recordIn, rowsIn } from './replies';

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

it('rows are there only where a list is', () => {
  const fields = JSON.parse('[null, "", {}, [1]]') as (number[] | null)[];
  expect(fields.map(rowsIn)).toEqual([[], [], [], [1]]);
});
