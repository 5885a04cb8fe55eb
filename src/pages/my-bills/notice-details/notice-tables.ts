import { NoticeMeterReading } from '../my-bills.service';

/** Rows under their rooms. Rooms with a number for a name come first, in rising order; the others as they were met. */
export function byRoom<Row extends { roomName?: string }>(rows: readonly Row[]) {
  // An object keeps its members in just that order.
  const rooms: Record<string, Row[]> = {};
  for (const row of rows) (rooms[row.roomName ?? ''] ??= []).push(row);
  return Object.entries(rooms).map(([name, rows]) => ({ name, rows }));
}

/** What the meters of one kind counted. The two extra charges have a column where a reading names them. */
export function meterTable(title: string, quantity: string, readings: readonly NoticeMeterReading[]) {
  const nameOf = (key: 'customPriceName' | 'priceExtraName') =>
    readings.filter((reading) => reading[key]).at(-1)?.[key];
  const columns: [heading: string | undefined, key: keyof NoticeMeterReading][] = [
    ['房间', 'roomCode'],
    [quantity, 'actDegree'],
    ['上月度数', 'lastDegree'],
    ['本月度数', 'nowDegree'],
    ['变比', 'ratio'],
    ['用量', 'actDegree'],
    ['单价(元)', 'price'],
    [nameOf('customPriceName'), 'customPrice'],
    [nameOf('priceExtraName'), 'priceExtra'],
    ['小计(元)', 'subCost'],
  ];
  return { title, readings, columns: columns.filter(([heading]) => heading) };
}
