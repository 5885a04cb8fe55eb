import { dateText } from '@/kit/dates';
import type { FilterMap } from '@/kit/replies';
import type {
  ApplicationItem,
  MaterialFilter,
  PriceFilter,
  SupplierRecord,
} from '@/pages/inventory-system/material.service';
import { day } from '../clock';
import { materials, warehouses } from '../materials';
import { Filter, matches, on, pageOf } from '../platform';
import { purchasingApplications } from './purchasing-applications';

on<Filter<MaterialFilter>>('POST rest/erp/material/list', ({ body }) =>
  pageOf(
    materials.filter((material) => matches(material, body.map)),
    body,
  ),
);

on('GET rest/erp/warehouse/queryList', () => warehouses);

const suppliers = [
  ['杭州晨光办公用品有限公司', '13', '中国工商银行杭州滨江支行'],
  ['浙江省钱塘江流域建筑装饰材料与机电设备联合采购供应链管理股份有限公司', '13', '中国建设银行杭州高新支行'],
  ['宁波甬江五金工具商行', '3', null],
  ['上海云启网络设备有限公司', '13', '招商银行上海张江支行'],
  ['个体工商户（王师傅维修）', '0', null],
  ['绍兴柯桥劳保用品厂', '6', '中国农业银行绍兴柯桥支行'],
].flatMap(([supplierName, vatTaxRate, depositBank], place) =>
  ['', '（二部）'].map((branch, index): SupplierRecord & { createTime: number } => ({
    id: `supplier-${place * 2 + index + 1}`,
    supplierName: `${supplierName}${branch}`,
    vatTaxRate,
    taxpayerIdentificationNumber: depositBank && `91330108MA2${String(place * 2 + index).padStart(7, '0')}`,
    depositBank,
    bankNumber: depositBank && `12020${String(place * 31 + index).padStart(14, '0')}`,
    supplierItemList: [],
    createTime: Date.now() - (place * 2 + index) * 9 * day,
  })),
);

on<Filter>('POST rest/erp/supplier/list', ({ body }) => pageOf(suppliers, body));
on<Omit<SupplierRecord, 'id'>>('POST rest/erp/supplier/addSupplier', ({ body }) => {
  suppliers.push({ ...body, id: `supplier-${Date.now()}`, createTime: Date.now() });
});

/** What was asked for and paid, line by line. */
const items = () =>
  purchasingApplications.flatMap(({ docDate, itemList }) =>
    (itemList ?? []).map((line, place): ApplicationItem => ({
      ...line,
      id: line.id ?? '',
      supplierName: suppliers[place % 5]?.supplierName,
      docDate,
    })),
  );
on<Filter<FilterMap<PriceFilter>>>('POST rest/erp/applicationItem/list', ({ body }) => {
  const { materialCode, startTime, endTime } = body.map ?? {};
  const found = items().filter(
    (item) =>
      (!materialCode || item.materialCode === materialCode) &&
      dateText(item.docDate) >= (startTime ?? '') &&
      dateText(item.docDate) <= (endTime ?? '9999'),
  );
  return pageOf(found, body);
});
on('GET rest/erp/applicationItem/get', ({ query }) => items().find(({ id }) => id === query['id']));
