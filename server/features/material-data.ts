/*
 * Answers the lookups of the inventory pages: materials, warehouses, suppliers and earlier
 * purchase prices. The first three are the same for each company. Prices have no store of their
 * own: items() flattens the purchasing applications into lines on each call, so a changed
 * application shows up at once.
 */
import type { FilterMap } from '@/kit/replies';
import type {
  ApplicationItem,
  MaterialFilter,
  PriceFilter,
  SupplierRecord,
} from '@/pages/inventory-system/material.service';
import { ofCompany } from '../accounts';
import { isBetween } from '../clock';
import { Kept } from '../erp-documents';
import { purchasingApplications, suppliers } from '../goods-in';
import { materials, warehouses } from '../materials';
import { Filter, matching, newId, on, pageOf, rowWith } from '../platform';

on<Filter<MaterialFilter>>('POST rest/erp/material/list', ({ body }) =>
  pageOf(materials.filter(matching(body.map)), body),
);

on('GET rest/erp/warehouse/queryList', () => warehouses);

on<Filter>('POST rest/erp/supplier/list', ({ body }) => pageOf(suppliers, body));
on<Omit<SupplierRecord, 'id'>>('POST rest/erp/supplier/addSupplier', ({ body }) => {
  suppliers.push({ ...body, id: newId('supplier'), createTime: Date.now() });
});

/** What companies asked for and paid, line by line. */
const items = () =>
  purchasingApplications.flatMap(({ enterpriseId, docDate, itemList }) =>
    (itemList ?? []).map((line): Kept<ApplicationItem> => ({
      ...line,
      id: line.id ?? '',
      docDate,
      enterpriseId,
    })),
  );
on<Filter<FilterMap<PriceFilter>>>('POST rest/erp/applicationItem/list', ({ body, user }) => {
  const { materialCode, startTime, endTime } = body.map ?? {};
  // Each line carries the enterpriseId and docDate of its application, which the company and
  // period filters need. An application without an itemList adds no lines.
  const found = items()
    .filter(ofCompany(user))
    .filter(matching({ materialCode }))
    .filter(({ docDate }) => isBetween(docDate, startTime, endTime));
  return pageOf(found, body);
});
on('GET rest/erp/applicationItem/get', ({ query }) => rowWith(items(), query['id']));
