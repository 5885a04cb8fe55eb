import { amountIn } from '@/kit/money';
import { PurchaseOrderLine } from '../purchase-order.service';

/**
 * The unit price and the total of a line, including tax. Unlike other sums these two are rounded as binary numbers:
 * 2.5 with 17 % is 2.92, not 2.93. Otherwise a stored order would change when it is edited.
 */
export function taxed({ amount, rate, price }: PurchaseOrderLine) {
  const net = amountIn(price);
  const percent = Math.max(0, amountIn(rate));
  const gross = net * (percent / 100) + net;
  return { priceRate: gross.toFixed(2), total: (gross * amountIn(amount)).toFixed(2) };
}
