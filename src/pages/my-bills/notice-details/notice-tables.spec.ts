/*
 * Checks the order of the room groups and the headings of the extra charges.
 */
import { byRoom, meterTable } from './notice-tables';

describe('notice tables', () => {
  // Only "3" and "12" count as whole-number keys; "01" has a leading zero and keeps its place
  // after "B". A missing room is grouped under an empty name.
  it.each([
    [
      ['A2', '101', 'A2'],
      ['101', 'A2'],
    ],
    [
      ['B', '01', '12', '3'],
      ['3', '12', 'B', '01'],
    ],
    [
      [undefined, 'A2'],
      ['', 'A2'],
    ],
  ])('puts rows of the rooms %j under %j', (rooms, names) => {
    const groups = byRoom(rooms.map((roomName, index) => ({ roomName, index })));
    expect(groups.map(({ name }) => name)).toEqual(names);
    expect(groups.flatMap(({ rows }) => rows)).toHaveLength(rooms.length);
  });

  it('heads an extra charge with the last name that a reading gives it, and leaves out charges without a name', () => {
    const { columns } = meterTable('电费明细', '度数', [
      { customPriceName: '旧名' },
      { customPriceName: '公摊电费' },
      { customPriceName: '' },
    ]);
    // Skips the six fixed columns before the price. No reading has a `priceExtraName`, so that
    // column is gone.
    expect(columns.slice(6)).toEqual([
      ['单价(元)', 'price'],
      ['公摊电费', 'customPrice'],
      ['小计(元)', 'subCost'],
    ]);
  });
});
