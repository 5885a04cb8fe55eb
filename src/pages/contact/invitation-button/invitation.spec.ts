/*
 * Tests the two rules of the invitation button at their edges: the age from which an account may
 * invite, and the bounds within which a dragged button stays.
 */
import { toDate, today } from '@/kit/dates';
import { mayInvite, onScreen } from './invitation';

const day = 86_400_000;
const thisMorning = toDate(today()).getTime();

describe('the invitation button', () => {
  // Thirty days to the millisecond are enough, and one millisecond less is not. Text that is no
  // number becomes NaN, which fails the comparison.
  it.each([
    [String(thisMorning - 30 * day), true],
    [String(thisMorning - 30 * day + 1), false],
    ['2024年', false],
    [null, false],
  ])('is there for an account made at %s: %s', (createTime, shown) =>
    expect(mayInvite(createTime)).toBe(shown),
  );

  // On a screen of 375 by 812 the limits are 375 - 100 = 275 and 812 - 180 = 632.
  it.each([
    [
      { left: 120, top: 300 },
      { left: 120, top: 300 },
    ],
    [
      { left: -8, top: -1 },
      { left: 0, top: 0 },
    ],
    [
      { left: 300, top: 700 },
      { left: 275, top: 632 },
    ],
  ])('dragged to %o stands at %o', (wanted, place) => expect(onScreen(wanted, 375, 812)).toEqual(place));
});
