import { ReplyEnvelope, recordIn, rowsIn, unknownOutcome, withId, withObject } from './replies';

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

it.each<[ReplyEnvelope<{ id: string | null }>, 0 | null]>([
  [{ status: 0, object: { id: '7' } }, 0],
  [{ status: 0, object: { id: null } }, null],
  [{ status: 0, object: undefined }, null],
  [{ status: null, message: '余额不足' }, null],
])('the reply %j to an order counts as one with the status %j', (reply, status) => {
  expect(withId(reply).status).toBe(status);
});

it.each([
  [{ changes: true, status: 0, object: undefined }, unknownOutcome],
  [{ changes: true, status: 0, object: undefined, message: '该房间已被预订' }, '该房间已被预订'],
  [{ status: 0, object: undefined }, null],
] as const)('the reply %j, which lacks what was asked for, says %s', (reply, message) => {
  expect(withObject(reply).message).toBe(message);
});
