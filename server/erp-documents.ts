import type { AppliedLine, DocumentFilter, ErpDocument, ErpDocumentLine } from '@/kit/erp-document';
import { costOf, sumOf } from '@/kit/money';
import { toDate } from '@/kit/dates';
import type { FilterMap } from '@/kit/replies';
import { ofCompany } from './accounts';
import { submit, withdraw } from './approvals';
import { day, dayFromToday, dayText, isBetween } from './clock';
import { materialFields, materials } from './materials';
import { Filter, Refusal, matching, newId, on, oneOf, pageOf, remove, rowWith } from './platform';
import { nameOf } from './staff';

/** A document with the company that it belongs to. */
export type Kept<Document> = Document & { enterpriseId: string };

const writers = ['陈宇', '林晓婷', '周文博', '欧阳静怡'];
const remarks = [
  '',
  '月度常规补充',
  '三号楼交付使用前必须到位，请优先安排；大件请提前一天与物业前台约定卸货时间，从地下二层货梯上楼。',
  null,
];

/** The lines of an example, by its place among the others: one, several, or more than a list shows. */
export const exampleLines = (place: number) =>
  Array.from({ length: oneOf([1, 3, 2, 12], place) }, (_, index) => {
    const material = oneOf(materials, place * 7 + index * 11);
    const itemNum = ((place + index) % 6) * 4 + 1;
    const subCost = costOf(itemNum, material.price);
    return { id: newId('line'), ...materialFields(material), itemNum, subCost };
  });

/** How much of a quantity has come or gone in an example whose `docStatus` is 0, 1 or 2: nothing, a part or all. */
export const doneOf = (quantity: number, docStatus: unknown) =>
  [0, Math.floor(quantity / 2), quantity][Number(docStatus)] ?? 0;

/** The total cost of lines. */
export const totalOf = (lines: readonly ErpDocumentLine[]) => sumOf(lines, ({ subCost }) => subCost);

/** The company of an example: every ninth one belongs to the smaller company. */
export const ownerOf = (place: number) => (place % 9 === 8 ? 'company-2' : 'company-1');

/** Approvals in every state, and approved documents of which nothing, a part or all has come or gone. */
const states = [
  { auditStatus: 1, docStatus: 0 },
  { auditStatus: 0, docStatus: 0 },
  { auditStatus: 1, docStatus: 1 },
  { auditStatus: 2, docStatus: 0 },
  { auditStatus: 1, docStatus: 2 },
  { auditStatus: 5, docStatus: 0 },
  { auditStatus: 3, docStatus: 0 },
];

/** The header of an example; the newest comes first. */
export const exampleHeader = (kind: string, place: number) => ({
  ...oneOf(states, place),
  id: `${kind}-${place + 1}`,
  docCode: codeOf(kind, place + 1, Date.now() - place * 2 * day),
  docDate: dayFromToday(-place * 2),
  createName: place % 9 === 8 ? '石磊' : oneOf(writers, place),
  createTime: Date.now() - place * 2 * day,
  remark: oneOf(remarks, place),
  enterpriseId: ownerOf(place),
});

const codeOf = (kind: string, number: number, time = Date.now()) =>
  `${kind}${dayText(time).replaceAll('-', '')}${String(number).padStart(4, '0')}`;

let written = 100;
/** What the server writes into a new document. */
export function newHeader(kind: string, createName: ErpDocument['createName'], enterpriseId: string) {
  written++;
  return {
    id: `${kind}-${written}`,
    docCode: codeOf(kind, written),
    docDate: dayText(),
    docStatus: null,
    auditStatus: null,
    createName,
    createTime: Date.now(),
    enterpriseId,
  };
}

/** The fields in which a document names the one that it was made from. */
export const sourceOf = ({ docType, id, docCode }: ErpDocument) => ({
  refDocType: docType,
  refDocId: id,
  refDocCode: docCode,
});

/** Sums up in `taken` how much other documents used of each line, and sets `docStatus` accordingly. */
export function count<Line extends ErpDocumentLine>(
  source: ErpDocument<Line> | undefined,
  takers: readonly ErpDocument<AppliedLine & { refDocItemId?: string | null }>[],
  asked: keyof Line,
  taken: keyof Line,
) {
  if (!source) return;
  const lines = source.itemList ?? [];
  const taking = takers
    .filter(({ refDocId }) => refDocId === source.id)
    .flatMap(({ itemList }) => itemList ?? []);
  for (const line of lines)
    Object.assign(line, {
      [taken]: sumOf(
        taking.filter(({ refDocItemId }) => refDocItemId === line.id),
        ({ itemNum }) => itemNum,
      ),
    });
  const isAll = lines.every((line) => Number(line[taken]) >= Number(line[asked]));
  source.docStatus = isAll ? 2 : lines.some((line) => line[taken]) ? 1 : 0;
}

/** The saves of documents that have to be approved: a new one, one that was rejected, and a change of an approved one. */
export const toBeApproved = {
  add: { auditStatus: 0, docStatus: 0 },
  edit: { auditStatus: 0 },
  modify: { auditStatus: 3 },
};

interface Kind<Document> {
  /** The letters that the numbers of these documents begin with, and what people call them. */
  kind: string;
  name: string;
  documents: Kept<Document>[];
  /** The name of the call that gives one document, and of the one that deletes one, if any. */
  get: string;
  deletion?: string;
  /** Whether a document can no longer be deleted, as when its materials are in stock. */
  isFinal?: (document: Kept<Document>) => boolean;
  /** The calls that are sent a whole document, and the state in which each leaves it. */
  saves: Record<string, Partial<Document>>;
  /** Runs before a save, as to take materials out of stock. It may throw a `Refusal`. */
  before?: (document: Kept<Document>, call: string, userName: string) => void;
  /** Runs after a document was saved, decided about or deleted. */
  after?: (document: Kept<Document>) => void;
  approved?: (document: Kept<Document>) => void;
}

/** Said to somebody whose colleague was quicker. */
const outdated = '单据状态已变更，请重新查看';

/** A filter that a page always sends, whatever the person has chosen. */
interface Restriction {
  docStatusNotEqual?: number;
}

/** Answers the calls that all kinds of documents have in common, below `rest/erp/<part>/`. */
export function keepDocuments<Line extends ErpDocumentLine, Document extends ErpDocument<Line>>(
  part: string,
  { kind, name, documents, get, deletion, isFinal, saves, before, after, approved }: Kind<Document>,
) {
  on<Filter<FilterMap<DocumentFilter> & Restriction>>(`POST rest/erp/${part}/list`, ({ body, user }) => {
    const { docCodes, docCode = docCodes, auditStatus, docStatus, docType } = body.map ?? {};
    const { timeFrom, timeTo, docStatusNotEqual } = body.map ?? {};
    const found = documents
      .filter(ofCompany(user))
      .filter(matching({ docCode, auditStatus, docStatus, docType }))
      .filter((document) => isBetween(document.docDate, timeFrom, timeTo))
      .filter((document) => String(document.docStatus) !== String(docStatusNotEqual));
    return pageOf(found, { ...body, sort: 'docDate' });
  });

  on(`GET rest/erp/${part}/${get}`, ({ query }) => rowWith(documents, query['id']));

  if (deletion)
    on(`GET rest/erp/${part}/${deletion}`, ({ query }) => {
      const id = query['ids'] || query['id'];
      if (isFinal?.(rowWith(documents, id))) throw new Refusal(outdated);
      const document = remove(documents, id);
      withdraw(document);
      after?.(document);
      return 0;
    });

  for (const [call, state] of Object.entries(saves))
    on<Document>(`POST rest/erp/${part}/${call}`, ({ body, user }) => {
      const known = body.id ? rowWith(documents, body.id) : undefined;
      // In documents that can be modified after their approval the status 1 says that a part has come.
      const isBooked = !('modify' in saves) && String(known?.docStatus) === '1';
      // A colleague may have confirmed or revoked it already: its goods must not be booked twice, nor its lines changed.
      if (known && isBooked !== (call === 'revoke')) throw new Refusal(outdated);
      // Most pages send the whole document as they loaded it, which would undo what a colleague has changed since.
      if (known && body.updateTime !== undefined && body.updateTime !== (known.updateTime ?? null))
        throw new Refusal(outdated);
      const userName = nameOf(user.record);
      // The server sets these fields and ignores what a form sends in them.
      const { id, docCode, docStatus, auditStatus, createName, createTime, enterpriseId } =
        known ?? newHeader(kind, userName, user.record.activeEnterpriseId);
      const next = {
        ...known,
        ...body,
        ...{ id, docCode, docStatus, auditStatus, createName, createTime, enterpriseId },
        ...state,
        updateTime: known && Date.now(),
        docDate: dayText(toDate(body.docDate || known?.docDate || Date.now()).getTime()),
        itemList: (body.itemList ?? []).map((line) => ({
          // What has arrived of a line is counted here: forms need not send it.
          ...known?.itemList?.find((earlier) => earlier.id === line.id),
          ...line,
          id: line.id || newId('line'),
          mainId: id,
        })),
      };
      before?.(next, call, userName);
      const document = known ? Object.assign(known, next) : next;
      if (!known) documents.push(document);
      after?.(document);
      if (state.auditStatus === 0 || state.auditStatus === 3)
        submit(document, user, `${name} ${docCode}`, (status) => {
          document.auditStatus = status;
          if (status === 1) approved?.(document);
          after?.(document);
        });
    });
}
