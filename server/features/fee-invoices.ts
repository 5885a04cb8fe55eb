/*
 * Lets a merchant check monthly fees and then ask for invoices. A line starts with detailStatus
 * '0' and is settled once, to '1' when the fee is affirmed or to '2' when another fee is entered.
 * Only a line at '1' without an invoiceStatus can be applied for. Line ids repeat between
 * accounts, so lookups start from linesOf(user).
 */
import type { FilterMap } from '@/kit/replies';
import type {
  FeeInvoiceRequest,
  InvoiceFeeDetail,
  InvoiceFeeFilter,
} from '@/pages/my-merchant/account-balance/invoice-checks/invoice-fee.service';
import { Account, hasTraded, perAccount } from '../accounts';
import { Filter, Refusal, matching, on, pageOf, rowWith } from '../platform';
import { settlementCardOf } from './settlement-cards';

/** The fees of the last months: the newest is to be checked, older ones have their invoices. */
const linesOf = perAccount((account) => {
  const { merchantNo, accountName } = settlementCardOf(account);
  const now = new Date();
  return Array.from({ length: hasTraded(account) ? 24 : 0 }, (_, index): InvoiceFeeDetail => {
    // Date carries a negative month into the year before: in February, index 1 gives month -1,
    // which is December. Leaving out the day means the first, so short months cause no overflow.
    const month = new Date(now.getFullYear(), now.getMonth() - 1 - index);
    return {
      id: `fee-${index + 1}`,
      merchantCode: merchantNo,
      enterpriseName: index === 4 ? '杭州江南小馆餐饮管理有限公司滨江创新产业园二期分公司' : accountName,
      year: month.getFullYear(),
      month: month.getMonth() + 1,
      fee: (8600 + ((index * 7919) % 41000)) / 100,
      detailStatus: index < 2 ? '0' : index === 4 ? '2' : '1',
      invoiceStatus: index < 5 ? null : index === 5 ? '0' : '1',
    };
  });
});

on<Filter<FilterMap<InvoiceFeeFilter>>>(
  'POST rest/portal/invoiceFeeDetail/listForEnterprise',
  // The lines are already in the order that the app asks for.
  ({ body, user }) => pageOf(linesOf(user).filter(matching(body.map)), { ...body, sort: '' }),
);
on('GET rest/portal/invoiceFeeDetail/getObj', ({ query, user }) => rowWith(linesOf(user), query['id']));

function settle(user: Account, id: string, detailStatus: string, details: Partial<InvoiceFeeDetail> = {}) {
  const line = rowWith(linesOf(user), id);
  // Guards both ways of settling, so a line that was affirmed cannot get another fee afterwards.
  if (line.detailStatus !== '0') throw new Refusal('记录已确认，请勿重复确认');
  return Object.assign(line, { ...details, detailStatus });
}
on<{ detialId: string }>('POST rest/portal/invoiceFeeDetail/affirmInvoiceDetail', ({ body, user }) =>
  settle(user, body.detialId, '1'),
);
on<InvoiceFeeDetail>('POST rest/portal/invoiceFeeDetail/enterActualFee', ({ body, user }) =>
  settle(user, body.id, '2', { actualFee: body.actualFee }),
);

on<FeeInvoiceRequest>('POST rest/portal/invoiceFeeDetail/invoiceApply', ({ body, user }) => {
  const line = rowWith(linesOf(user), body.id);
  if (line.detailStatus !== '1') throw new Refusal('请先核对手续费');
  // The text '0' is truthy, so it counts as applied for too; only null or an empty value passes.
  if (line.invoiceStatus) throw new Refusal('该记录已申请开票，请勿重复申请');
  line.invoiceStatus = '1';
});
