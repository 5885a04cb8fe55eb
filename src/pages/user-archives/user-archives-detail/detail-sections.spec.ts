/*
 * Checks that codes read the same as text and as numbers, and what a missing code shows.
 */
import { DataDictService } from '@/providers/data-dict-service';
import { sectionsOf } from './detail-sections';

it.each([
  ['1', '女', '城市户口'],
  [1, '女', '城市户口'],
  ['2', '男', '非城市户口'],
  [undefined, '男', '非城市户口'],
])('shows the code %j as %s and as %s', (code, gender, registration) => {
  // An empty dictionary will do, because only the `codes` functions use it and none is called
  // here.
  const rows = sectionsOf({} as DataDictService).flatMap((section) => section.rows ?? []);
  const shown = (label: string) =>
    rows.find((row) => row.label === label)?.text?.({ gender: code, type: code });
  expect([shown('性别'), shown('户籍类型')]).toEqual([gender, registration]);
});
