/*
 * Checks the recharge calculator against tables of worked examples: what a recharge costs, which
 * days it covers, which counts are accepted and which kinds are offered. Each row of the first two
 * tables names only what differs from one renewed card, one plain rule and an empty tier list;
 * `calculate` fills in the rest and runs the real calculation. The expected values hold only while
 * the clock stands at 20 April 2024, which is set before each test and released after it.
 */
import { ParkingCard, RechargeRule } from '../parking-cards.service';
import { RechargeKind, RechargeTerms, calculateRecharge, isCount, kindsOf } from './card-recharge-calculator';

/**
 * Still valid on the fixed day, so a recharge starts on 1 June and is charged in whole months.
 */
const renewed = {
  endDate: '2024-05-31',
  regionPrice: 300,
  regionPriceTax: 318,
  cardInfoRechargeRules: 0,
  cardInfoRechargeType: 0,
  fixedStatus: 0,
} as ParkingCard;
/**
 * The empty `endDate` marks a card that was never used: it starts on `startDate`, or on the day
 * the car came in, and pays only for the rest of a first calendar month. From 10 April that is 21
 * of 30 days: 300 / 30 × 21 = 210.
 */
const unused = { ...renewed, endDate: '', startDate: '2024-04-10' };
/**
 * Counts months from its first day, so even a start in mid-month is charged in full.
 */
const anniversary = { ...unused, cardInfoRechargeRules: 1 };

const plain: RechargeRule = { id: 'rule', autonomyInvoice: 1, dayPrice: 10, dayPriceToFixed: 12, taxRate: 6 };
/**
 * `autonomyInvoice` 0 together with an `invoice` other than 0 is what makes a recharge invoiced,
 * and so priced with tax.
 */
const taxed = { ...plain, autonomyInvoice: 0, invoice: 1 };
/**
 * Two tiers share the number 6 to pin down which one wins: the sort is stable, so the first stays
 * ahead. A count of 7 takes 50 off, not 60, and does not reach the tier of 12.
 */
const tiers = [
  { number: 3, fixedPrice: 20 },
  { number: 6, fixedPrice: 50 },
  { number: 6, fixedPrice: 60 },
  { number: 12, fixedPrice: 100 },
];

/**
 * `cardInfo` is left out because a row gives only the fields of `card` that differ from `renewed`.
 */
interface Case extends Partial<Omit<RechargeTerms, 'cardInfo'>> {
  card?: Partial<ParkingCard>;
  kind?: RechargeKind;
  count?: number;
}
/**
 * The spread of `terms` comes last, so a row can replace the rule or the tiers. A `rechargeRule`
 * given as undefined counts too: it overwrites `plain`, which is how the case without a rule is
 * reached.
 */
const calculate = ({ card, kind = 'month', count = 1, ...terms }: Case) =>
  calculateRecharge(
    { cardInfo: { ...renewed, ...card }, rechargeRule: plain, favorablePriceList: [], ...terms },
    kind,
    count,
  );

describe('the recharge of a parking card', () => {
  // Half past eleven at night in local time: in a zone behind UTC the UTC date is already the
  // 21st, so `today` has to go by the local day. Without fake timers this call replaces only the
  // date, and timers keep running.
  beforeEach(() => vi.setSystemTime(new Date(2024, 3, 20, 23, 30)));
  afterEach(() => vi.useRealTimers());

  // An amount of undefined means that no cost may be given at all. The case rounded twice goes
  // from 10.0045 to 10.005 and then to 10.01, where a single rounding would end at 10.00. With a
  // discount of 400 on a price of 300 the amount would be -100 and is held at 0.
  it.each<[string, Case, amount: number | undefined, price?: number]>([
    ['the rest of the first month', { card: unused }, 210, 300],
    ['whole months after it', { card: unused, count: 3 }, 810],
    ['a first month from its first day', { card: { ...unused, startDate: '2024-04-01' } }, 300],
    ['the rest of a leap February', { card: { ...unused, startDate: '2024-02-29' } }, 10.34],
    ['the rest of the month with tax', { card: unused, rechargeRule: taxed }, 222.6, 318],
    ['the rest of the month since the car came', { card: unused, inParkTime: '2024-04-16' }, 150],
    ['the whole first month of a card that counts from its first day', { card: anniversary }, 300],
    [
      'the price of the largest tier reached, the first of equal ones',
      { favorablePriceList: tiers, count: 7 },
      1750,
      250,
    ],
    ['the tier with tax', { favorablePriceList: tiers, count: 7, rechargeRule: taxed }, 1855, 265],
    ['the price of a tier from its own number on', { favorablePriceList: tiers, count: 3 }, 840, 280],
    ['no tier below the smallest', { favorablePriceList: tiers, count: 2 }, 600, 300],
    [
      'the price with tax as the card has it',
      { favorablePriceList: tiers, count: 2, rechargeRule: taxed },
      636,
    ],
    ['quarters', { card: { cardInfoRechargeType: 1 }, count: 2 }, 1800],
    [
      'days of the card without tiers',
      { card: { cardInfoRechargeType: 4 }, favorablePriceList: tiers, count: 3 },
      900,
    ],
    ['never less than nothing', { favorablePriceList: [{ number: 1, fixedPrice: 400 }] }, 0],
    ['days', { kind: 'day', count: 3, favorablePriceList: tiers }, 30, 10],
    ['days with tax', { kind: 'day', count: 3, rechargeRule: taxed }, 31.8, 10.6],
    ['days of a fixed place', { kind: 'day', count: 3, card: { fixedStatus: 1 } }, 36, 12],
    ['days rounded twice', { kind: 'day', rechargeRule: { ...taxed, dayPrice: 10.0045, taxRate: 0 } }, 10.01],
    ['days with a tax without a rate', { kind: 'day', rechargeRule: { ...taxed, taxRate: null } }, 10],
    [
      'no day without a price',
      { kind: 'day', card: { fixedStatus: 1 }, rechargeRule: { ...taxed, dayPriceToFixed: null } },
      undefined,
    ],
    [
      'no month without a price',
      { card: { regionPrice: null }, favorablePriceList: tiers, count: 7 },
      undefined,
    ],
    ['no month with an empty price', { card: { regionPrice: '' } }, undefined],
    ['days with an empty tax rate', { kind: 'day', rechargeRule: { ...taxed, taxRate: '' } }, 10],
    ['no day of an unknown place', { kind: 'day', card: { fixedStatus: 2 } }, undefined],
    ['nothing without a rule', { rechargeRule: undefined }, undefined],
  ])('costs %s', (_, terms, amount, price) => {
    const { cost } = calculate(terms);
    expect(cost?.rechargeAmount).toBe(amount);
    // Rows without a price leave it unchecked; undefined here does not mean that there is none.
    if (price !== undefined) expect(cost?.price).toBe(price);
  });

  // The months that run over show that `addMonths` must not stop at the end of a short month: 31
  // January 2023 plus one month is 3 March, and the day before is 2 March. A car that came on the
  // last valid day was still covered, so its recharge starts the day after, even though that lies
  // before today.
  it.each<[string, Case, from: string, to: string]>([
    ['a new card', { card: unused }, '2024-04-10', '2024-04-30'],
    ['a new card for three months', { card: unused, count: 3 }, '2024-04-10', '2024-06-30'],
    ['a new card without a day', { card: { ...unused, startDate: '' } }, '2024-04-20', '2024-04-30'],
    ['a new card of a parked car', { card: unused, inParkTime: '2024-04-02' }, '2024-04-02', '2024-04-30'],
    ['a card that is still valid', {}, '2024-06-01', '2024-06-30'],
    ['a card valid until today', { card: { endDate: '2024-04-20' } }, '2024-04-21', '2024-04-30'],
    ['an expired card', { card: { endDate: '2024-04-19' } }, '2024-04-20', '2024-04-30'],
    [
      'a car that came before the end',
      { card: { endDate: '2024-04-15' }, inParkTime: '2024-04-15' },
      '2024-04-16',
      '2024-04-30',
    ],
    [
      'a car that came after the end',
      { card: { endDate: '2024-04-15' }, inParkTime: '2024-04-18' },
      '2024-04-18',
      '2024-04-30',
    ],
    ['months over a year end', { card: { endDate: '2024-11-19' }, count: 3 }, '2024-11-20', '2025-01-31'],
    [
      'three years',
      { card: { endDate: '2024-05-09', cardInfoRechargeType: 3 }, count: 3 },
      '2024-05-10',
      '2027-04-30',
    ],
    [
      'a month from day to day',
      { card: { ...anniversary, startDate: '2024-01-15' } },
      '2024-01-15',
      '2024-02-14',
    ],
    [
      'a quarter from day to day',
      { card: { ...anniversary, startDate: '2024-03-01', cardInfoRechargeType: 1 } },
      '2024-03-01',
      '2024-05-31',
    ],
    [
      'a month that runs over',
      { card: { ...anniversary, startDate: '2023-01-31' } },
      '2023-01-31',
      '2023-03-02',
    ],
    [
      'the same in a leap year',
      { card: { ...anniversary, startDate: '2024-01-31' } },
      '2024-01-31',
      '2024-03-01',
    ],
    ['a single day', { kind: 'day' }, '2024-06-01', '2024-06-01'],
    [
      'days over a month end',
      { kind: 'day', count: 3, card: { endDate: '2024-04-28' } },
      '2024-04-29',
      '2024-05-01',
    ],
    ['days of the card', { count: 3, card: { cardInfoRechargeType: 4 } }, '2024-06-01', '2024-06-03'],
  ])('covers %s', (_, terms, newStartDate, newEndDate) => {
    // Matches only the two dates, as the result usually carries a cost as well.
    expect(calculate(terms)).toMatchObject({ newStartDate, newEndDate });
  });

  // Both sides of each upper limit are tried, 30 days and 24 units. "0" consists of digits and
  // falls to the check for more than zero; "1.5" and "-2" already fail as text.
  it.each<[string, RechargeKind, boolean]>([
    ['30', 'day', true],
    ['31', 'day', false],
    ['24', 'month', true],
    ['25', 'month', false],
    ['0', 'day', false],
    ['1.5', 'day', false],
    ['-2', 'day', false],
    ['', 'month', false],
  ])('takes the count %j by the %s: %s', (text, kind, accepted) => {
    expect(isCount(text, kind)).toBe(accepted);
  });

  // Only a `rechargeByDay` of 0 takes the days away. A rule without that field, or no rule at all,
  // leaves both kinds on offer.
  it.each([
    [anniversary, plain, ['起租日', '自然日']],
    [unused, { ...plain, rechargeByDay: 0 }, ['自然月']],
    [unused, undefined, ['自然月', '自然日']],
  ])('offers the kinds of the card and the park', (cardInfo, rechargeRule, labels) => {
    const kinds = kindsOf({ cardInfo, rechargeRule, favorablePriceList: [] });
    // Compares the order too: the kind by units comes before the one by days.
    expect(kinds.map(({ label }) => label)).toEqual(labels);
  });
});
