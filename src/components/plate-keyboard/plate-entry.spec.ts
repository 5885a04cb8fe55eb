/*
 * Types whole key sequences into a `PlateEntry` and compares the plate, the selected box and the
 * key set with a table. The table counts boxes from 1 while the class counts from 0, so box 0 in a
 * row means that none is selected.
 */
import { PlateEntry } from './plate-entry';

/** Presses keys one after the other: "<" deletes, "3" in brackets, as in "[3]", taps the third box. */
function press(entry: PlateEntry, keys: string) {
  // The bracket form comes first in the pattern, so "[3]" is read as one tap; for other keys `box`
  // is undefined.
  for (const [key, box] of keys.matchAll(/\[(\d)\]|./gu)) {
    if (box) entry.select(Number(box) - 1);
    else if (key === '<') entry.delete();
    else entry.type(key);
  }
}

describe('the plate keyboard', () => {
  // In "浙A1<<" the first deletion empties the fourth box, which is already empty, and steps back;
  // only the second removes the "1".
  it.each([
    { start: '', keys: '', plate: '', box: 1, keySet: 'provinces' },
    { start: '浙A12345', keys: '', plate: '浙A12345', box: 1, keySet: 'provinces' },
    { start: '浙AD123456789', keys: '', plate: '浙AD12345', box: 1, keySet: 'provinces' },
    { start: '浙a12345', keys: '沪', plate: '沪a12345', box: 2, keySet: 'letters' },
    { start: '', keys: '浙A12345', plate: '浙A12345', box: 8, keySet: 'letters' },
    { start: '', keys: '浙AD12345', plate: '浙AD12345', box: 0, keySet: 'letters' },
    { start: '', keys: '浙A1<', plate: '浙A1', box: 3, keySet: 'letters' },
    { start: '', keys: '浙A1<<', plate: '浙A', box: 2, keySet: 'letters' },
    { start: '浙A1', keys: '[2]<', plate: '浙1', box: 1, keySet: 'provinces' },
    { start: '浙A1', keys: '<', plate: 'A1', box: 1, keySet: 'provinces' },
    { start: '', keys: '浙A[4]1', plate: '浙A1', box: 5, keySet: 'letters' },
    { start: '浙A12345', keys: '[7]学', plate: '浙A1234学', box: 8, keySet: 'letters' },
    { start: '浙A12345', keys: '[8]D[1]', plate: '浙A12345D', box: 1, keySet: 'provinces' },
  ])('makes "$plate" of "$start" and the keys "$keys"', ({ start, keys, plate, box, keySet }) => {
    const entry = new PlateEntry(start);
    press(entry, keys);
    expect([entry.plate(), entry.selected() + 1, entry.keySet()]).toEqual([plate, box, keySet]);
  });
});
