import { roundBinary } from '@/kit/money';

/** The ten quantities that coupons are sold in. Where only so many are left, the last one is what is left. */
export function quantitiesOf(multiple: number, left = Infinity) {
  const quantities = Array.from({ length: 10 }, (_, step) => (step + 1) * multiple);
  const offered = quantities.filter((quantity) => quantity < left);
  return offered.length < quantities.length ? [...offered, Math.max(0, left)] : offered;
}

/** The price of one coupon without tax and with it. The tax is in percent. */
export const pricesOf = ({ unitPrice, billTax }: { unitPrice: number; billTax: number }) => ({
  priceBak: roundBinary(unitPrice),
  priceTax: roundBinary(unitPrice + (unitPrice * billTax) / 100),
});

/** What a batch costs, and what is left to pay after the company's discount in percent. */
export function amountsOf(quantity: number, price: number, discount?: number | null) {
  const totalMoney = roundBinary(quantity * price);
  return { totalMoney, amountCollected: roundBinary(totalMoney - (totalMoney * (discount ?? 0)) / 100) };
}
