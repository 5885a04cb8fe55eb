import { rewritingOf } from './erp-document';

describe('a purchasing document', () => {
  it.each([
    [0, 0, undefined],
    [1, 0, 'modify'],
    ['1', '1', 'modify'],
    [1, '2', undefined],
    [2, 0, 'edit'],
    ['2', 2, undefined],
    [3, 0, undefined],
    [5, 0, undefined],
    [null, null, undefined],
  ])('with approval %j and arrival %j is written anew by %j', (auditStatus, docStatus, type) => {
    expect(rewritingOf({ id: '1', auditStatus, docStatus })?.type).toBe(type);
  });
});
