/*
 * Pins how codes become labels: by the list alone, with a fallback for unknown codes, and for
 * values that may already be labels.
 */
import { codeToLabel, knownLabel } from './code-label';

/**
 * The code 1 occurs twice to show that the first entry wins.
 */
const states = [
  { code: '0', label: '禁用' },
  { code: '1', label: '启用' },
  { code: '1', label: '再次启用' },
];

describe('codeToLabel', () => {
  it.each([
    ['1', states, '启用'],
    [1, states, '启用'],
    ['0,1', states, '禁用,启用'],
    ['1,9', states, '启用'],
    ['1, 0', states, '启用'],
    ['9', states, ''],
    ['', states, ''],
    [undefined, states, ''],
    [true, [{ code: true, label: '是' }], '是'],
    ['', [{ code: '', label: '不限' }], ''],
    [5, undefined, '5'],
    [null, undefined, ''],
  ])('shows the code %s by the list %o as "%s"', (value, list, text) => {
    expect(codeToLabel(value, list)).toBe(text);
  });
});

// The last row shows that an empty label still counts as found, so the fallback is not asked and
// '9' does not appear.
it.each([
  ['9', states, '9'],
  ['1,9', states, '启用,9'],
  ['', [{ code: '', label: '不限' }], ''],
  ['9', [{ code: '9', label: '' }], ''],
])('can show the code %s itself where %o lacks it: "%s"', (value, list, text) => {
  expect(codeToLabel(value, list, (code) => code)).toBe(text);
});

// '停用' is neither a code nor a label in the list, so it gives an empty text.
it.each([
  ['0', '禁用'],
  ['启用', '启用'],
  ['停用', ''],
  [null, ''],
])('knows the label of %s, which may be one itself', (value, label) => {
  expect(knownLabel(value, states)).toBe(label);
});
