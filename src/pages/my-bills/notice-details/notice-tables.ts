import { NoticeMeterReading } from '../my-bills.service';

/** Groups rows by room. Rooms named by a number come first, in rising order; the others keep the order of the rows. */
export function byRoom<Row extends { roomName?: string }>(rows: readonly Row[]) {
  // That is how an object orders its keys.
  const rooms: Record<string, Row[]> = {};
  for (const row of rows) (rooms[row.roomName ?? ''] ??= []).push(row);
  return Object.entries(rooms).map(([name, rows]) => ({ name, rows }));
}

/** What the meters of one kind counted. An extra charge has a column if a reading names it. */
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
