import { numberIn, roundBinary } from '@/kit/money';
import { FreeRule } from '../electronic-coupons.service';

/** The ten quantities that coupons are sold in. Where fewer are `left`, the list ends with that number. */
export function quantitiesOf(multiple: number, left = Infinity) {
  const quantities = Array.from({ length: 10 }, (_, step) => (step + 1) * multiple);
  const offered = quantities.filter((quantity) => quantity < left);
  return offered.length < quantities.length ? [...offered, Math.max(0, left)] : offered;
}

/** The price of one coupon without tax and with it, NaN where the rule has none. The tax is in percent. */
export function pricesOf({ unitPrice, billTax }: Pick<FreeRule, 'unitPrice' | 'billTax'>) {
  const price = numberIn(unitPrice);
  return { priceBak: roundBinary(price), priceTax: roundBinary(price + (price * (billTax ?? 0)) / 100) };
}

/** What a batch costs, and what is left to pay after the company's discount in percent. */
export function amountsOf(quantity: number, price: number, discount?: number | null) {
  const totalMoney = roundBinary(quantity * price);
  return { totalMoney, amountCollected: roundBinary(totalMoney - (totalMoney * (discount ?? 0)) / 100) };
}
