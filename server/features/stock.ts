/*
 * Serves a company's stock records and the tree of material categories. The stock calls work on
 * the shared stock array and use the signed-in user's company; the tree is built once from the
 * types found in materials.
 */
import type { StockRecord } from '@/kit/erp-document';
import type {
  MaterialCategoryNode,
  StockFilter,
} from '@/pages/warehouse/current-inventory/inventory.service';
import { ofCompany } from '../accounts';
import { heldIn, materials, stock } from '../materials';
import { Filter, matching, newId, on, pageOf } from '../platform';

for (const call of ['list', 'findCurrentStockListPost'])
  on<Filter<StockFilter & { materialId: string }>>(`POST rest/erp/inventory/${call}`, ({ body, user }) =>
    pageOf(stock.filter(ofCompany(user)).filter(matching(body.map)), body),
  );

on('GET rest/erp/inventory/getInventoryByMap', ({ query, user }) =>
  heldIn(user.record.activeEnterpriseId, query),
);

/** A pair of warehouse and material has one record, however often it is set up. */
for (const call of ['add', 'edit'])
  on<StockRecord>(`POST rest/erp/inventory/${call}`, ({ body, user }) => {
    const enterpriseId = user.record.activeEnterpriseId;
    const known = heldIn(enterpriseId, body);
    // A known record keeps its id. The id, company and numeric quantity come after the form's
    // fields and override them.
    const held = {
      ...body,
      id: known?.id ?? newId('stock'),
      enterpriseId,
      currentNum: Number(body.currentNum),
      // The form for a new record sends no price.
      price: body.price ?? materials.find(({ id }) => id === body.materialId)?.price,
    };
    if (known) Object.assign(known, held);
    else stock.push(held);
  });

/**
 * The map keeps one entry per type id, in the order in which the types first occur in materials.
 */
const shelves = new Map(
  materials.map(({ materialTypeId, materialTypeName }) => [materialTypeId, materialTypeName]),
);
const category = (id: string, typeName: string, ...materialTypeItem: MaterialCategoryNode[]) => ({
  id,
  typeName,
  materialTypeItem,
});
/**
 * The tree places these by position: 0, 1 and 4 go under the first category, 2 and 3 under the
 * second, and the rest stay at the top.
 */
const leaves = [...shelves].map(([id, typeName]) => category(id ?? '', typeName ?? ''));

/** The categories that materials belong to, some of them below others, and one that holds nothing. */
const tree = [
  category('category-office', '办公类', ...leaves.slice(0, 2), ...leaves.slice(4, 5)),
  category('category-upkeep', '物业维保类', ...leaves.slice(2, 4), category('category-empty', '绿化养护')),
  ...leaves.slice(5),
];
/**
 * Looks through the given level first and then below each node; an id found nowhere gives
 * undefined.
 */
const withId = (nodes: MaterialCategoryNode[], id: string): MaterialCategoryNode | undefined =>
  nodes.find((node) => node.id === id) ??
  nodes.map(({ materialTypeItem }) => withId(materialTypeItem ?? [], id)).find(Boolean);

// The text 'null' asks for the whole tree, another id for the children of that node.
on('GET rest/erp/materialType/getTypeTree', ({ query }) =>
  query['parentId'] === 'null' ? tree : withId(tree, query['parentId'] ?? '')?.materialTypeItem,
);
