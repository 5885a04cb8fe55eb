import { Amount, numberIn, plainNumber, plus, roundDecimal, sumOf, times, typedAmount } from '@/kit/money';
import { LabelRow } from '@/widgets/label-rows/label-rows';
import { MeterRecord, holdsMoney, isWater, unitOf } from './meter';

type PriceName =
  | 'waterPrice'
  | 'waterCustomItemsPrice'
  | 'electricityPrice'
  | 'electricityPriceExtra'
  | 'electricityCustomItemsPrice'
  | 'ratePriceTip'
  | 'ratePricePeak'
  | 'ratePriceFlat'
  | 'ratePriceValley'
  | 'manyRatePriceExtra'
  | 'manyRateCustomItemsPrice';
type CaptionName =
  | 'waterCustomItemsName'
  | 'electricityPriceExtraName'
  | 'electricityCustomItemsName'
  | 'manyRatePriceExtraName'
  | 'manyRateCustomItemsName';

/** Yuan per ton or kilowatt-hour. With an invoice the prices whose names end in "Rate" apply. */
export type MeterPrice = Partial<
  Record<PriceName | `${PriceName}Rate`, Amount> & Record<CaptionName, string>
>;

/** Everything that decides what a recharge costs and whether it is allowed. */
export interface RechargeTerms {
  meter: MeterRecord;
  prices: MeterPrice;
  invoiced: boolean;
  /** The most that can be bought now: a quantity, or yuan for a meter that holds money. */
  limit: number;
  limitText: string;
  /** The least quantity that the park sells. */
  minimum: number;
}

/** The limit of a meter that has none. */
export const noLimit = 99_999_999;

/** The fields of the form. The person types one of them, and the other one is worked out from it. */
export interface RechargeFields {
  amount: string;
  credit: string;
  entered: 'amount' | 'credit';
}

/** Why a recharge cannot be ordered. */
export interface Obstacle {
  text: string;
  /** Unpaid bills are the usual reason, so the app offers to open them. */
  billsHelp?: boolean;
  /** The fields keep what was entered; otherwise they are emptied. */
  keepsFields?: boolean;
}

const surcharges: Record<'water' | 'electricity' | 'money', [CaptionName, PriceName][]> = {
  water: [['waterCustomItemsName', 'waterCustomItemsPrice']],
  electricity: [
    ['electricityPriceExtraName', 'electricityPriceExtra'],
    ['electricityCustomItemsName', 'electricityCustomItemsPrice'],
  ],
  money: [
    ['manyRatePriceExtraName', 'manyRatePriceExtra'],
    ['manyRateCustomItemsName', 'manyRateCustomItemsPrice'],
  ],
};

function surchargesOf({ meter }: RechargeTerms) {
  if (holdsMoney(meter)) return surcharges.money;
  return isWater(meter.waterAndElectricity) ? surcharges.water : surcharges.electricity;
}

export const priceOf = ({ prices, invoiced }: RechargeTerms, name: PriceName) =>
  prices[invoiced ? (`${name}Rate` as const) : name];

export const unitPriceOf = (terms: RechargeTerms) =>
  priceOf(terms, isWater(terms.meter.waterAndElectricity) ? 'waterPrice' : 'electricityPrice');

/** A line for each surcharge that costs something. */
export const surchargeRows = (terms: RechargeTerms): LabelRow<RechargeTerms>[] =>
  surchargesOf(terms)
    .filter(([, price]) => Number(priceOf(terms, price)) > 0)
    .map(([caption, price]) => ({ label: terms.prices[caption] ?? '', text: () => priceOf(terms, price) }));

/** What one ton or kilowatt-hour costs with all surcharges. The prices may come as texts. */
function unitTotal(terms: RechargeTerms) {
  const surcharge = sumOf(surchargesOf(terms), ([, price]) => priceOf(terms, price));
  return plus(numberIn(unitPriceOf(terms)), surcharge);
}

const written = (value: number) => (value > 0 && isFinite(value) ? String(roundDecimal(value)) : '');

/** The quantity that an amount buys; empty without a price, and while the amount is still being typed. */
export const quantityFor = (terms: RechargeTerms, amount: string) =>
  written(typedAmount(amount) / unitTotal(terms));

/** What a quantity costs; empty without a price, and while the quantity is still being typed. */
export const amountFor = (terms: RechargeTerms, quantity: string) =>
  written(times(Number(quantity), unitTotal(terms)));

/** Checks the recharge as entered. Returns nothing when it can be ordered. */
export function obstacleOf(terms: RechargeTerms, { amount, credit }: RechargeFields): Obstacle | undefined {
  const { meter, limit, limitText, minimum } = terms;
  const quantity = Number(credit);
  const wrongAmount = typedAmount(amount) ? undefined : { text: '请输入正确金额' };
  if (holdsMoney(meter)) {
    // A limit of 0 is left to the server, which gives the reason.
    const isTooMuch = limit && Number(amount) > limit;
    return isTooMuch ? { text: `最大充值金额为${limit},请修改!`, keepsFields: true } : wrongAmount;
  }
  if (amount && wrongAmount) return wrongAmount;
  if (isWater(meter.waterAndElectricity) && !Number.isInteger(quantity))
    return { text: '水表充值量必须是整数' };
  if (!limit) return { text: limitText, billsHelp: true };
  if (!(quantity > 0)) return { text: '请输入正确的充值量' };
  if (quantity > limit) return { text: limitText || `本次最大充值量为${limit}` };
  if (quantity < minimum)
    return { text: `最小充值量为${minimum}${unitOf(meter.waterAndElectricity)}`, keepsFields: true };
  return wrongAmount;
}

/** The body of the order. Whether a value is a text or a number depends on whether it was typed or worked out. */
export function rechargeOrder(terms: RechargeTerms, { entered, ...fields }: RechargeFields) {
  const { meter, invoiced } = terms;
  const [amount, credit] = [plainNumber(fields.amount), plainNumber(fields.credit)];
  const money = holdsMoney(meter);
  const water = isWater(meter.waterAndElectricity);
  const workedOut = (text: string) => (invoiced && !water ? Number(text) : text);
  return {
    ...meter,
    recharge: money ? amount : entered === 'credit' ? Number(credit) : workedOut(credit),
    paymentAmount: money || entered === 'amount' ? amount : workedOut(amount),
    unitPrice: unitPriceOf(terms),
    ...(!water && { unitPriceExtra: priceOf(terms, 'electricityPriceExtra') }),
    invoice: invoiced ? 1 : 0,
  };
}
export type RechargeOrder = ReturnType<typeof rechargeOrder> & { openId?: string | null };
