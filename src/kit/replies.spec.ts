import { of } from 'rxjs';
import { recordIn, rowsIn, successful } from './replies';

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

describe('a reply', () => {
  it.each([
    [{ status: 0, object: { id: '1', remark: null } }, [{ id: '1', remark: null }]],
    [{ status: 0, object: 0 }, [0]],
    [{ status: 0, object: [] }, [[]]],
    [{ status: 0, object: '' }, [undefined]],
    [{ status: 0, object: {} }, [undefined]],
    [{ status: 0, object: null }, [undefined]],
    [{ status: 0 }, [undefined]],
    [{ status: 1, object: { id: '1' } }, []],
  ])('%j passes on %j', (reply, passed) => {
    const heard: unknown[] = [];
    of(reply)
      .pipe(successful<unknown>())
      .subscribe((object) => heard.push(object));
    expect(heard).toEqual(passed);
  });
});

it('rows are there only where a list is', () => {
  const fields = JSON.parse('[null, "", {}, [1]]') as (number[] | null)[];
  expect(fields.map(rowsIn)).toEqual([[], [], [], [1]]);
});
