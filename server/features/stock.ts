import type { StockRecord } from '@/kit/erp-document';
import type {
  MaterialCategoryNode,
  StockFilter,
} from '@/pages/warehouse/current-inventory/inventory.service';
import { materials, stock } from '../materials';
import { Filter, Refusal, matches, on, pageOf } from '../platform';

on<Filter<StockFilter>>('POST rest/erp/inventory/list', ({ body }) =>
  pageOf(
    stock.filter((record) => matches(record, body.map)),
    body,
  ),
);

on<Filter<{ materialId: string }>>('POST rest/erp/inventory/findCurrentStockListPost', ({ body }) =>
  pageOf(
    stock.filter(({ materialId }) => materialId === body.map?.materialId),
    body,
  ),
);

on('GET rest/erp/inventory/getInventoryByMap', ({ query }) =>
  stock.find(({ materialId, stockId }) => materialId === query['materialId'] && stockId === query['stockId']),
);

const withNumber = ({ currentNum, ...record }: StockRecord) => ({
  ...record,
  currentNum: Number(currentNum),
});

/** A pair of warehouse and material has one record, however often it is set up. */
on<StockRecord>('POST rest/erp/inventory/add', ({ body }) => {
  const known = stock.find(
    ({ materialId, stockId }) => materialId === body.materialId && stockId === body.stockId,
  );
  if (known) Object.assign(known, withNumber(body));
  else stock.push({ ...withNumber(body), id: `stock-${Date.now()}` });
});

on<StockRecord>('POST rest/erp/inventory/edit', ({ body }) => {
  const known = stock.find(({ id }) => id === body.id);
  if (!known) throw new Refusal('库存记录不存在');
  Object.assign(known, withNumber(body));
});

const shelves = new Map(
  materials.map(({ materialTypeId, materialTypeName }) => [materialTypeId, materialTypeName]),
);
const category = (id: string, typeName: string, ...materialTypeItem: MaterialCategoryNode[]) => ({
  id,
  typeName,
  materialTypeItem,
});
const leaves = [...shelves].map(([id, typeName]) => category(id ?? '', typeName ?? ''));

/** The categories that materials belong to, some of them below others, and one that holds nothing. */
const tree = [
  category('category-office', '办公类', ...leaves.slice(0, 2), ...leaves.slice(4, 5)),
  category('category-upkeep', '物业维保类', ...leaves.slice(2, 4), category('category-empty', '绿化养护')),
  ...leaves.slice(5),
];
const withId = (nodes: MaterialCategoryNode[], id: string): MaterialCategoryNode | undefined =>
  nodes.find((node) => node.id === id) ??
  nodes.map(({ materialTypeItem }) => withId(materialTypeItem ?? [], id)).find(Boolean);

on('GET rest/erp/materialType/getTypeTree', ({ query }) =>
  query['parentId'] === 'null' ? tree : withId(tree, query['parentId'] ?? '')?.materialTypeItem,
);
