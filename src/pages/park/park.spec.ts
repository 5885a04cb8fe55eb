/*
 * Checks the pure helpers of the park pages, without a component or a server: floor ranges, the
 * conversion of coordinates, the choice of a range, and the texts of the suggestions.
 */
import { bd_decrypt } from './coordinates';
import { returnFloorValue } from './floors';
import { RangeChoice } from './home/range-choice';
import { addressFunc, tagFunc, wordHighlighted } from './home/suggestion-texts';

// A range includes both ends. "21-999" yields the single value 0 instead of a long list, while a
// reversed range and a text without numbers yield nothing.
it.each([
  ['1-3', [1, 2, 3]],
  ['7-7', [7]],
  ['21-999', [0]],
  ['5-2', []],
  ['顶层', []],
  ['', []],
])('reads the floors of "%s"', (range, floors) => {
  expect(returnFloorValue(range)).toEqual(floors);
});

it('moves a point from one map system to the other', () => {
  // The longitude is passed as text and the latitude as a number, so both forms have to work.
  const { lng, lat } = bd_decrypt('113.58', 22.27);
  expect(lng).toBeCloseTo(113.5734411192012, 12);
  expect(lat).toBeCloseTo(22.264321977123153, 12);
});

describe('a range', () => {
  const entries = [
    { code: '', label: '不限' },
    { code: '50-80', label: '50-80元' },
  ];
  // The cast tells the compiler that both entries exist, which it may not assume of an array.
  const [any, middle] = entries as [(typeof entries)[0], (typeof entries)[0]];
  const moved = { lower: 100, upper: 300 };

  // For "an entry, then the slider", `pick` sets "50-80", `move` clears it and marks the slider as
  // moved, and `confirm` then writes "100-300" and the label "100-300元".
  it.each<[string, (choice: RangeChoice) => void, string, string]>([
    ['untouched', () => undefined, '', ''],
    ['any', (choice) => choice.pick(any), '', '不限'],
    ['an entry', (choice) => choice.pick(middle), '50-80', '50-80元'],
    [
      'an entry, then the slider',
      (choice) => (choice.pick(middle), choice.move(moved)),
      '100-300',
      '100-300元',
    ],
    ['the slider, then an entry', (choice) => (choice.move(moved), choice.pick(middle)), '50-80', '50-80元'],
  ])('uses the last choice: %s', (_, touch, code, label) => {
    const choice = new RangeChoice(entries, { max: 600, step: 10, unit: '' }, '元');
    touch(choice);
    // Has to come before the label is checked, since `confirm` is what writes the label of a
    // slider range.
    expect(choice.confirm()).toBe(code);
    expect(choice.label()).toBe(label);
  });
});

// Only the first match is split off, and markup in a title is plain text. Without a match or a
// word the title stays in one piece.
it.each([
  ['珠海站与珠海北站', '珠海', ['', '珠海', '站与珠海北站']],
  ['A<b>座', '<b>', ['A', '<b>', '座']],
  ['南方软件园', '北', ['南方软件园']],
  ['南方软件园', '', ['南方软件园']],
])('marks in "%s" the first "%s"', (title, word, parts) => {
  expect(wordHighlighted(title, word)).toEqual(parts);
});

it('shortens the address and the category of a suggestion', () => {
  // The address is cut after the first "市". Where there is none, `indexOf` gives -1, the cut
  // starts at 0 and the whole text remains.
  expect(['广东省珠海市香洲区友谊路', '横琴新区', null].map(addressFunc)).toEqual([
    '香洲区友谊路',
    '横琴新区',
    '',
  ]);
  expect(['交通设施:火车站', '政府机构', undefined].map(tagFunc)).toEqual(['火车站', '政府机构', '']);
});
