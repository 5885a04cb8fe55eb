/*
 * Unfolds a compact table into material records, spreads them over the warehouses as stock for two
 * companies, and books quantities in and out. The lists are built once, when the module loads, and
 * `stock` needs `materials` and `warehouses` to exist before it. `stock` is the shared state:
 * `heldIn` searches it, while `book` changes its quantities and adds records for places that held
 * nothing of a material so far.
 */
import type { AppliedLine, MaterialRecord, StockRecord } from '@/kit/erp-document';
import { day } from './clock';
import { Refusal, newId, oneOf } from './platform';

/**
 * Each category with its materials: name, model, unit, price, and the genre where that is not the usual one. The unit
 * TONG is in no vocabulary.
 */
const shelves: Record<string, string[]> = {
  办公耗材: [
    'A4 打印纸（80 克，500 张一包）|70g/80g 双面|BAO|21.8',
    '硒鼓|CF226A 黑色|GE|329',
    '白板笔（黑、红、蓝三色装）|可擦 2mm|HE|12.5',
    '中性笔|0.5mm 黑色|HE|18.9',
    '档案盒|55mm A4|GE|6.35',
    '票据专用针式打印纸（四联带压感层，含左右撕边与中间压线，每箱一千二百张）|241-4|BAO|96.8',
  ],
  电子设备: [
    '笔记本电脑|14 英寸 32G/1T|TAI|7299|FIXED',
    '会议室用高清无线投屏器（含 HDMI 与 Type-C 转接线、遥控器及壁挂支架）|4K 双频|TAO|2680|FIXED',
    '27 英寸显示器|2K IPS 可升降|TAI|1399|FIXED',
    '千兆交换机|24 口 机架式|TAI|865|FIXED',
    '六类网线|CAT6 305 米/箱|MI|1.335',
    '无线键鼠套装|静音|TAO|129',
  ],
  保洁用品: [
    '抽纸|3 层 130 抽|BAO|2.45',
    '垃圾袋|加厚 120×140|BAO|19.9',
    '洗手液|500ml|PING|8.8',
    '大理石地面专用中性清洁剂（不伤抛光面，适用于大堂与电梯厅）|5 升|TONG|68',
  ],
  维修备件: [
    'LED 灯管|T8 16W|GE|9.9|SPARE',
    '空调滤网|KFR-72 通用|ZHANG|45|SPARE',
    '闸机红外感应模块|DC12V|GE|156.5|SPARE',
    '不锈钢膨胀螺栓|M8×80|JIAN|0.85|SPARE',
    '防火门闭门器|65-85 千克|GE|78|SPARE',
    '地下车库排水泵机械密封圈|DN80 耐油|GE|36.6|SPARE',
  ],
  办公家具: [
    '人体工学椅|网布 可躺|GE|899|FIXED',
    '升降办公桌|1.4 米 双电机|ZHANG|1588|FIXED',
    '四门文件柜|1.8 米 钢制|GE|620|FIXED',
    '折叠会议桌|1.2×0.4 米|ZHANG|268',
  ],
  劳保用品: [
    '安全帽|ABS 白色|GE|22|',
    '反光背心|均码|JIAN|13.5|',
    '绝缘手套|10kV|TAO|85|',
    '急救箱|企业版 38 件|HE|168|',
  ],
};
/**
 * Handed out by category in turn: with three names, the fourth category gets the first name again.
 */
export const buyers = ['周文博', '姚立新', '欧阳静怡'];

/** The master data of the materials, which all companies share like the warehouses. */
export const materials = Object.entries(shelves).flatMap(([materialTypeName, rows], shelf) =>
  rows.map((row, place): MaterialRecord & { materialName: string; unitCode: string; price: number } => {
    // The parts are told apart by position alone. The genre is undefined where a row stops at the
    // price and an empty text where it ends with a bar; the `||` below covers both, which `??`
    // would not.
    const [materialName = '', models, unitCode = '', price, genre] = row.split('|');
    // The first row of the second category becomes 2001, hence material-2001 and WL2001. A row put
    // in front of others therefore shifts the ids of those after it.
    const number = `${shelf + 1}${String(place + 1).padStart(3, '0')}`;
    return {
      id: `material-${number}`,
      materialCode: `WL${number}`,
      materialName,
      materialTypeId: `category-${shelf + 1}`,
      materialTypeName,
      materialGenre: genre || 'CONSUMABLE',
      models,
      unitCode,
      price: Number(price),
      purchaseUserName: oneOf(buyers, shelf),
      createTime: Date.now() - (300 - shelf) * day,
    };
  }),
);

/**
 * The ids follow the order of the rows. The first warehouse is special, since `stock` puts every
 * material that a company keeps there and only about a third of them in each of the others.
 * Manager and address may be null, as in the last row.
 */
export const warehouses = [
  ['滨江总仓', '任建军', '滨江创新产业园 1 幢 101 室'],
  ['三号楼备件间', '周文博', '滨江创新产业园 3 幢地下一层 B103'],
  [
    '钱塘智慧谷二期临时周转仓（含危化品专柜，进出需双人登记）',
    '欧阳静怡',
    '钱塘新区科技大道 188 号钱塘智慧谷二期 6 号楼西侧裙房一层东门',
  ],
  ['行政用品间', null, null],
].map(([stockName, managerUserName, address], place) => ({
  id: `warehouse-${place + 1}`,
  stockName,
  managerUserName,
  address,
}));

/** What lines and stock records say of their material. */
export const materialFields = ({ id: materialId, ...material }: (typeof materials)[number]) => {
  // The id goes out as `materialId`, so these fields can be spread into a record without
  // overwriting the id of that record.
  const { materialCode, materialName, models, unitCode, price } = material;
  return { materialId, materialCode, materialName, models, unitCode, price };
};

/**
 * Company, material and warehouse together identify a record; `heldIn` returns the first that
 * matches all three.
 */
interface Stock extends StockRecord {
  enterpriseId: string;
  currentNum: number;
}
/**
 * Takes the warehouse's id out as `stockId` before the spread, which would otherwise replace the
 * new record's own id. The opening and the current quantity start out equal, and `book` later
 * moves only the current one. The default of 0 serves `book`, which needs a record for a material
 * that the warehouse has not held yet. The caller has to put the result into `stock`.
 */
const newStock = (
  enterpriseId: string,
  material: (typeof materials)[number],
  { id: stockId, ...warehouse }: (typeof warehouses)[number],
  currentNum = 0,
): Stock => ({
  id: newId('stock'),
  enterpriseId,
  ...materialFields(material),
  typeId: material.materialTypeId,
  typeName: material.materialTypeName,
  stockId,
  ...warehouse,
  initialNum: currentNum,
  currentNum,
  minNum: 10,
  maxNum: 200,
});

/** What each company has in each warehouse. Not every warehouse has every material, and the smaller company has few. */
export const stock = Object.entries({ 'company-1': materials, 'company-2': materials.slice(6, 18) }).flatMap(
  ([company, kept]) =>
    kept.flatMap((material, place) =>
      warehouses
        .filter((_, index) => index === 0 || (place + index) % 3 === 0)
        .map((warehouse, index) => newStock(company, material, warehouse, (place * 7 + index * 13) % 60)),
    ),
);

/** What a company has of a material in a warehouse. */
export const heldIn = (company: string, line: Pick<StockRecord, 'materialId' | 'stockId'>) =>
  stock.find(
    ({ enterpriseId, materialId, stockId }) =>
      enterpriseId === company && materialId === line.materialId && stockId === line.stockId,
  );

/** Puts the materials of lines into their warehouses, or takes them out with a `direction` of -1: all, or none. */
export function book(
  company: string,
  lines: readonly (AppliedLine & Pick<StockRecord, 'stockId'>)[],
  direction: 1 | -1,
) {
  // Collects the quantity that each record would end up with, so that nothing is written before
  // all lines are checked. Lines for the same record add up: with 20 held, taking out 15 and then
  // 10 gives 5 and then -5, which is refused although either line alone would fit.
  const changed = new Map<Stock, number>();
  for (const line of lines) {
    const material = materials.find(({ id }) => id === line.materialId);
    const warehouse = warehouses.find(({ id }) => id === line.stockId);
    if (!material || !warehouse) throw new Refusal('请选择物料和仓库');
    const held = heldIn(company, line) ?? newStock(company, material, warehouse);
    // A new record joins the list at once, with a quantity of 0, so that a later line for the same
    // material and warehouse finds it through `heldIn` and does not create a second one.
    if (!stock.includes(held)) stock.push(held);
    changed.set(held, (changed.get(held) ?? held.currentNum) + direction * Number(line.itemNum));
  }
  // Taking out exactly what is there passes, as 0 is not below 0. The message can quote
  // `currentNum` as the present quantity because it has not been touched yet.
  for (const [{ stockName, materialName, currentNum }, left] of changed)
    if (left < 0) throw new Refusal(`${stockName}的“${materialName}”库存不足，现有 ${currentNum}`);
  // Runs only when no record fell short; moving this into the loop above would leave a refused
  // booking half done.
  for (const [held, left] of changed) held.currentNum = left;
}
