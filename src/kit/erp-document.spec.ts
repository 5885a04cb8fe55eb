/*
 * Checks two decisions about purchasing documents: whether and how a document may still be
 * changed, and what is left of a line after an editor hands back its changes.
 */
import { changedLine, rewritingOf } from './erp-document';

describe('a purchasing document', () => {
  // Statuses are compared as texts, so 1 and '1' act alike. An arrival of 2 rules out both kinds
  // of change, whatever the approval.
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
  ])('with approval %j and arrival %j is changed by %j', (auditStatus, docStatus, type) => {
    expect(rewritingOf({ id: '1', auditStatus, docStatus })?.type).toBe(type);
  });
});

describe('a line that an editor gives back', () => {
  const line = {
    id: 'line-1',
    materialId: 'm-1',
    materialTypeName: '网络设备',
    itemNum: 3,
    subCost: 30,
    remark: '靠窗',
  };

  it('keeps the fields that the editor does not have', () => {
    expect(changedLine(line, { materialId: 'm-1', itemNum: 4 })).toEqual({ ...line, itemNum: 4 });
    expect(changedLine(line, { itemNum: 4 })).toEqual({ ...line, itemNum: 4 });
  });

  // The quantity stays because it does not describe the material. `subCost` is emptied too, but
  // the editor's own 8 is applied after the emptying and wins.
  it('keeps no field of its former material', () => {
    expect(changedLine(line, { materialId: 'm-2', subCost: 8 })).toEqual({
      id: 'line-1',
      materialId: 'm-2',
      materialTypeName: null,
      itemNum: 3,
      subCost: 8,
      remark: null,
    });
  });
});
