import { addDays, addMonths, dateText, today } from '@/kit/dates';
import { amountIn, minus, numberIn, plus, roundBinary, roundDecimal, times } from '@/kit/money';
import { ParkingCard, PriceTier, RechargeRule } from '../parking-cards.service';

/** By units of the card, mostly months, or by days. */
export type RechargeKind = 'month' | 'day';

/** What the price and the days of a recharge depend on, besides what is chosen. */
export interface RechargeTerms {
  cardInfo: ParkingCard;
  /** Without one nothing has a price. */
  rechargeRule?: RechargeRule;
  favorablePriceList: readonly PriceTier[];
  /** The day on which the car came in, while it is in the park. */
  inParkTime?: string;
}

const units = [
  { label: '月', months: 1 },
  { label: '季度', months: 3 },
  { label: '半年', months: 6 },
  { label: '年', months: 12 },
  { label: '日', months: 1 },
];
const unitOf = ({ cardInfoRechargeType }: ParkingCard) => units[cardInfoRechargeType];
const isByDays = (card: ParkingCard) => unitOf(card)?.label === '日';

export const unitLabel = (card: ParkingCard) => unitOf(card)?.label ?? '';

const is = (code: unknown, value: number) => String(code) === String(value);
const countsFromFirstDay = (card: ParkingCard) => is(card.cardInfoRechargeRules, 1);

export function kindsOf({ cardInfo, rechargeRule }: RechargeTerms): { code: RechargeKind; label: string }[] {
  const byMonth = { code: 'month', label: countsFromFirstDay(cardInfo) ? '起租日' : '自然月' } as const;
  return is(rechargeRule?.rechargeByDay, 0) ? [byMonth] : [byMonth, { code: 'day', label: '自然日' }];
}

/** At most 24 units or 30 days are sold at once. */
export const isCount = (text: string, kind: RechargeKind) =>
  /^\d+$/.test(text) && Number(text) > 0 && Number(text) <= (kind === 'day' ? 30 : 24);

export const isInvoiced = ({ rechargeRule }: RechargeTerms) =>
  is(rechargeRule?.autonomyInvoice, 0) && !is(rechargeRule?.invoice, 0);

/** The first and the last day that a recharge covers, and its cost if there is a price. */
export function calculateRecharge(terms: RechargeTerms, kind: RechargeKind, count: number) {
  const { cardInfo } = terms;
  const months = count * (unitOf(cardInfo)?.months ?? 1);
  const newStartDate = startOf(terms);
  let newEndDate = endOfMonth(newStartDate, months);
  if (countsFromFirstDay(cardInfo)) newEndDate = addDays(addMonths(newStartDate, months), -1);
  if (kind === 'day' || isByDays(cardInfo)) newEndDate = addDays(newStartDate, count - 1);

  const price = priceOf(terms, kind, count);
  if (isNaN(price)) return { newStartDate, newEndDate };
  const amount =
    kind === 'day'
      ? amountForDays(terms, price, count)
      : amountForMonths(cardInfo, price, months, newStartDate);
  return { newStartDate, newEndDate, cost: { price, rechargeAmount: Math.max(0, roundDecimal(amount)) } };
}

function startOf({ cardInfo, inParkTime }: RechargeTerms) {
  const endDate = dateText(cardInfo.endDate);
  if (!endDate) return inParkTime ?? (dateText(cardInfo.startDate) || today());
  if (endDate < today()) {
    if (!inParkTime) return today();
    if (inParkTime > endDate) return inParkTime;
  }
  return addDays(endDate, 1);
}

/** The last day of the calendar month of `day`; with 2 `months` that of the next one, and so on. */
const endOfMonth = (day: string, months = 1) => addDays(addMonths(`${day.slice(0, 7)}-01`, months), -1);

/** The price of one unit or day; NaN where there is none. */
function priceOf(terms: RechargeTerms, kind: RechargeKind, count: number) {
  const { cardInfo, rechargeRule: rule, favorablePriceList } = terms;
  if (!rule?.id) return NaN;
  const invoiced = isInvoiced(terms);
  const withTax = (price: number) =>
    invoiced ? times(price, plus(100, amountIn(rule.taxRate)), 0.01) : price;
  if (kind === 'day') return withTax(numberIn([rule.dayPrice, rule.dayPriceToFixed][cardInfo.fixedStatus]));
  const { regionPrice, regionPriceTax } = cardInfo;
  const [tier] = favorablePriceList
    .map(({ number, fixedPrice }) => ({ number: amountIn(number), fixedPrice: amountIn(fixedPrice) }))
    .filter(({ number }) => number > 0 && number <= count)
    .sort((one, other) => other.number - one.number);
  if (tier && !isByDays(cardInfo)) return withTax(minus(numberIn(regionPrice), tier.fixedPrice));
  return numberIn(invoiced ? regionPriceTax : regionPrice);
}

function amountForDays(terms: RechargeTerms, price: number, days: number) {
  const amount = times(days, price);
  // With tax the amount is rounded twice, as the parking server does it: 10.0045 costs 10.01.
  return isInvoiced(terms) ? roundDecimal(amount, 3) : amount;
}

function amountForMonths(card: ParkingCard, price: number, months: number, startDate: string) {
  const firstMonth = restOfMonth(card, price, startDate);
  return firstMonth > 0 ? plus(times(months - 1, price), firstMonth) : times(months, price);
}

/**
 * What a new card with calendar months pays for the remaining days of its first month; 0 where the whole month is
 * charged.
 */
function restOfMonth(card: ParkingCard, price: number, startDate: string) {
  const day = Number(startDate.slice(8));
  if (card.endDate || !is(card.cardInfoRechargeRules, 0) || isByDays(card) || day === 1) return 0;
  const length = Number(endOfMonth(startDate).slice(8));
  return times(roundBinary(price / length), length - day + 1);
}
