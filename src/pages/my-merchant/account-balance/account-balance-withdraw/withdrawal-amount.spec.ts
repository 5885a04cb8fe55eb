/*
 * Checks what the amount field shows and which amount it stands for, first by typing whole texts,
 * then by single edits.
 */
import { enterAmount } from './withdrawal-amount';

describe('the amount of a withdrawal', () => {
  // Text that is no plain decimal stays visible but counts as 0, even "1e1", which Number would
  // read as 10.
  it.each([
    // Typed key by key.
    ['12.5', 100, { text: '12.5', amount: 12.5 }],
    ['12.50', 100, { text: '12.50', amount: 12.5 }],
    ['5.123', 100, { text: '5.123', amount: 5.123 }],
    ['100.00', 100, { text: '100.00', amount: 100 }],
    ['150', 100, { text: '100', amount: 100 }],
    ['1234.57', 1234.56, { text: '1234.56', amount: 1234.56 }],
    ['.', 100, { text: '.', amount: 0 }],
    ['-20', 100, { text: '-20', amount: 0 }],
    ['1e1', 100, { text: '1e1', amount: 0 }],
    ['2，5', 100, { text: '2，5', amount: 0 }],
  ])('%s of at most %s', (keys, most, entry) => {
    let shown = { text: '', amount: 0 };
    // Each result is the start of the next step, as in the real field: "15" passes, then "150"
    // exceeds 100 and becomes "100".
    for (const key of keys) shown = enterAmount(shown.text + key, shown.text, most);
    expect(shown).toEqual(entry);
  });

  // Only a field that held just "0" loses it: "07" after "0" becomes "7", but "05" after "105"
  // stays.
  it.each([
    ['an emptied field shows 0', '', '5', '0', 0],
    ['the next digit replaces that 0', '07', '0', '7', 7],
    ['a decimal point keeps it', '0.', '0', '0.', 0],
    ['deleting the first digit of 105 leaves 05', '05', '105', '05', 5],
    ['and typing another one makes it 205', '205', '05', '205', 205],
  ])('%s', (_, typed, before, text, amount) => {
    expect(enterAmount(typed, before, 1000)).toEqual({ text, amount });
  });
});
