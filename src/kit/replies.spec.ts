/*
 * Checks how raw server answers become records, rows and reply states, with malformed input in
 * most tables.
 */
import { ReplyEnvelope, recordIn, rowsIn, withId } from './replies';

describe('the body of a message', () => {
  // 'null' and '0' parse without an error and fail only the check for a truthy object; '' and
  // '支付成功' make `JSON.parse` throw.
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

// With the id null, `withId` drops the object and `withObject` then turns status 0 into undefined;
// a null status passes through unchanged.
it.each<[ReplyEnvelope<{ id: string | null }>, 0 | null | undefined]>([
  [{ status: 0, object: { id: '7' } }, 0],
  [{ status: 0, object: { id: null } }, undefined],
  [{ status: 0, object: undefined }, undefined],
  [{ status: null, message: '余额不足' }, null],
])('the reply %j to an order counts as one with the status %j', (reply, status) => {
  expect(withId(reply).status).toBe(status);
});

it('a success that lacks its order keeps the reason', () => {
  const reply: ReplyEnvelope<{ id: string }> = { status: 0, message: '该房间已被预订', object: undefined };
  expect(withId(reply).message).toBe('该房间已被预订');
});
