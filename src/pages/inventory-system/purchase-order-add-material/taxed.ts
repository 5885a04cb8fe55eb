import { PurchaseOrderLine } from '../purchase-order.service';

/**
 * What a line costs with its tax, for one piece and in all. These two are reckoned and rounded in binary, as in every
 * order so far: 2.5 with 17 % is 2.92, not 2.93.
 */
export function taxed({ amount, rate, price }: PurchaseOrderLine) {
  const net = Number(price) || 0;
  const percent = Math.max(0, Number(rate) || 0);
  const gross = net * (percent / 100) + net;
  return { priceRate: gross.toFixed(2), total: (gross * (Number(amount) || 0)).toFixed(2) };
}
