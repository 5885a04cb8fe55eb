import { dateText } from '@/kit/dates';
import type { FilterMap } from '@/kit/replies';
import type {
  ApplicationItem,
  MaterialFilter,
  PriceFilter,
  SupplierRecord,
} from '@/pages/inventory-system/material.service';
import { ofCompany } from '../accounts';
import { Kept } from '../erp-documents';
import { purchasingApplications, suppliers } from '../goods-in';
import { materials, warehouses } from '../materials';
import { Filter, matches, newId, on, pageOf } from '../platform';

on<Filter<MaterialFilter>>('POST rest/erp/material/list', ({ body }) =>
  pageOf(
    materials.filter((material) => matches(material, body.map)),
    body,
  ),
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
  const found = items()
    .filter(ofCompany(user))
    .filter(
      (item) =>
        (!materialCode || item.materialCode === materialCode) &&
        dateText(item.docDate) >= (startTime ?? '') &&
        dateText(item.docDate) <= (endTime ?? '9999'),
    );
  return pageOf(found, body);
});
on('GET rest/erp/applicationItem/get', ({ query }) => items().find(({ id }) => id === query['id']));
