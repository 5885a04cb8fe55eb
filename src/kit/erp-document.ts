import { Numbers, Texts, Times } from './record-fields';
import { FilterMap, PageRequest } from './replies';

/** A line of a document: some quantity of one material. Each kind of document names the quantity differently. */
export interface ErpDocumentLine
  extends
    Texts<
      | 'id'
      | 'mainId'
      | 'materialId'
      | 'materialCode'
      | 'materialName'
      | 'models'
      | 'unitCode'
      | 'token'
      | 'excetionRecord'
      | 'extStr'
    >,
    Numbers<'price' | 'subCost' | 'delTag'> {}

/** The fields that all documents about materials have. */
export interface ErpDocument<Line extends ErpDocumentLine = ErpDocumentLine>
  extends
    Texts<
      | 'docCode'
      | 'docType'
      | 'remark'
      | 'refDocType'
      | 'refDocId'
      | 'refDocCode'
      | 'refDocName'
      | 'enterpriseAdminId'
      | 'parkId'
      | 'createId'
      | 'createName'
      | 'updateId'
      | 'updateName'
      | 'token'
      | 'excetionRecord'
      | 'extStr'
    >,
    Times<'docDate' | 'auditTime' | 'createTime' | 'updateTime'>,
    /** `auditStatus` is the approval, `docStatus` how much has come or gone out. */
    Numbers<'auditStatus' | 'docStatus' | 'cost' | 'delTag'> {
  id: string;
  itemList?: Line[] | null;
}

/** The fields that the server fills in. A new document sends them as null. */
export const unsaved = {
  id: null,
  docCode: null,
  docStatus: null,
  auditStatus: null,
  auditTime: null,
  refDocType: null,
  refDocId: null,
  refDocCode: null,
  refDocName: null,
  enterpriseAdminId: null,
  parkId: null,
  createId: null,
  createName: null,
  createTime: null,
  updateId: null,
  updateName: null,
  updateTime: null,
  token: null,
  delTag: null,
  excetionRecord: null,
  extStr: null,
} satisfies Partial<Record<keyof ErpDocument, null>>;

/** A document as a form sends it. */
export type Written<Document extends ErpDocument> = Omit<Document, 'id'> & { id: string | null };

/** The fields by which lists of documents can be filtered. Each kind has some of them. */
export interface DocumentFilter {
  docCode: string;
  /** What `docCode` is called in the list of purchasing applications. */
  docCodes: string;
  timeFrom: string;
  timeTo: string;
  auditStatus: number;
  docStatus: string;
  docType: string;
}

/** Asks for a page of documents, the newest first. */
export const newestFirst = (page: PageRequest, filter: FilterMap<DocumentFilter>) => ({
  ...page,
  sort: 'docDate',
  dir: 'DESC',
  map: { ...filter, rangeDate: [filter.timeFrom ?? null, filter.timeTo ?? null] },
});

/** A material of the master data. */
export interface MaterialRecord
  extends
    Texts<
      | 'materialCode'
      | 'materialName'
      | 'materialTypeId'
      | 'materialTypeName'
      | 'materialGenre'
      | 'materialTag'
      | 'models'
      | 'unitCode'
      | 'procurementCycle'
      | 'purchaseUserId'
      | 'purchaseUserName'
      | 'remark'
      | 'createId'
      | 'createName'
      | 'enterpriseAdminId'
      | 'enterpriseId'
      | 'parkId'
    >,
    Times<'createTime'>,
    Numbers<'price'> {
  id: string;
}

/** What a line copies from its material. */
export type MaterialOfLine = Texts<'materialGenre' | 'materialTag' | 'materialTypeId' | 'materialTypeName'>;

/** The fields of a line that describe its material. They are emptied when another material is picked. */
const broughtByMaterial = new Set([
  'materialConfigArray',
  'materialGenre',
  'materialTag',
  'materialTypeId',
  'materialTypeName',
  'models',
  'price',
  'priceYH',
  'procurementCycle',
  'purchaseUserId',
  'purchaseUserName',
  'receivingNum',
  'remark',
  'subCost',
  'supplierId',
  'supplierName',
]);

const materialOf = (line: object) => ('materialId' in line ? line.materialId : undefined);

/** Applies an editor's changes to a line. If they name another material, the fields of the former one are emptied. */
export function changedLine<Line extends object>(line: Line, changes: Partial<Line>): Line {
  const isOther = 'materialId' in changes && materialOf(changes) !== materialOf(line);
  const stale = Object.keys(line).filter((key) => isOther && broughtByMaterial.has(key));
  return { ...line, ...Object.fromEntries(stale.map((key) => [key, null])), ...changes };
}

/** The stock of one material in one warehouse. */
export interface StockRecord
  extends
    Texts<
      | 'materialId'
      | 'materialCode'
      | 'materialName'
      | 'models'
      | 'unitCode'
      | 'typeId'
      | 'typeName'
      | 'stockId'
      | 'stockName'
      | 'managerUserName'
      | 'address'
      | 'enterpriseAdminId'
      | 'enterpriseId'
      | 'parkId'
      | 'excetionRecord'
      | 'extStr'
      | 'token'
    >,
    Numbers<'initialNum' | 'currentNum' | 'minNum' | 'maxNum' | 'price' | 'delTag'> {
  id: string;
}

/** A line of an application, in which people ask for materials. */
export interface AppliedLine extends ErpDocumentLine, Numbers<'itemNum'> {}

/** A line of a purchasing application; `receivingNum` is how much has arrived. */
export interface PurchasingLine
  extends AppliedLine, Numbers<'receivingNum'>, Texts<'supplierId' | 'supplierName'> {}

export interface PurchasingApplication
  extends ErpDocument<PurchasingLine>, Texts<'purchaseUserName' | 'pickId'>, Numbers<'itemNumTotal'> {}

interface Rewriting {
  label: string;
  type: 'edit' | 'modify';
}

/** How a purchasing document can be changed until everything has arrived: after a rejection or after an approval. */
export function rewritingOf({ auditStatus, docStatus }: ErpDocument): Rewriting | undefined {
  if (String(docStatus) === '2') return undefined;
  if (String(auditStatus) === '2') return { label: '编辑', type: 'edit' };
  return String(auditStatus) === '1' ? { label: '变更', type: 'modify' } : undefined;
}
