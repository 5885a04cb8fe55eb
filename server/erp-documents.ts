import type { DocumentFilter, ErpDocument, ErpDocumentLine } from '@/kit/erp-document';
import { costOf, sumOf } from '@/kit/money';
import { dateText, toDate } from '@/kit/dates';
import type { FilterMap } from '@/kit/replies';
import { day, dayFromToday, dayText } from './clock';
import { materialFields, materials } from './materials';
import { Filter, Refusal, on, onAnyone, pageOf } from './platform';

const people = ['陈雨', '林晓婷', '周文博', '欧阳静怡'];
const remarks = [
  '',
  '月度常规补充',
  '三号楼交付使用前必须到位，请优先安排；大件请提前一天与物业前台约定卸货时间，从地下二层货梯上楼。',
];

/** The lines of an example, by its place among the others: one, several, or more than a list shows. */
export function exampleLines(place: number) {
  return Array.from({ length: [1, 3, 2, 12][place % 4] ?? 1 }, (_, index) => {
    const at = (place * 7 + index * 11) % materials.length;
    const material = materials[at] ?? materials[0];
    if (!material) throw new Error('There are no materials.');
    const itemNum = ((place + index) % 6) * 4 + 1;
    return {
      id: `line-${place}-${index}`,
      ...materialFields(material),
      itemNum,
      subCost: costOf(itemNum, material.price),
    };
  });
}

/** How much of a quantity has come or gone in an example whose `docStatus` is 0, 1 or 2: nothing, a part or all. */
export const doneOf = (quantity: number, docStatus: unknown) =>
  [0, Math.floor(quantity / 2), quantity][Number(docStatus)];

/** What an example costs. */
export const totalOf = (lines: readonly { subCost: number }[]) => sumOf(lines, ({ subCost }) => subCost);

/** The header of an example; the newest comes first. */
export const exampleHeader = (kind: string, place: number) => ({
  id: `${kind}-${place + 1}`,
  docCode: codeOf(kind, place + 1, Date.now() - place * 2 * day),
  docDate: dayFromToday(-place * 2),
  createName: people[place % people.length],
  createTime: Date.now() - place * 2 * day,
  remark: remarks[place % remarks.length],
});

const codeOf = (kind: string, number: number, time = Date.now()) =>
  `${kind}${dateText(time, 'yyyyMMdd')}${String(number).padStart(4, '0')}`;

/** The saves of documents that have to be approved: a new one, one that was rejected, and a change of an approved one. */
export const toBeApproved = {
  add: { auditStatus: 0, docStatus: 0 },
  edit: { auditStatus: 0 },
  modify: { auditStatus: 3 },
};

interface Kind<Document> {
  /** The letters that the numbers of these documents begin with. */
  kind: string;
  documents: Document[];
  /** The name of the call that gives one document, and of the one that deletes one, if any. */
  get: string;
  remove?: string;
  /** The calls that are sent a whole document, and the state in which each leaves it. */
  saves: Record<string, Partial<Document>>;
  /** Refuses a save that cannot be, before anything has changed. */
  check?: (document: Document, call: string) => void;
  /** What else a save does, as to the stock. */
  saved?: (document: Document, call: string) => void;
}

/** What a list leaves out by itself. */
interface Restriction {
  docStatusNotEqual?: number;
}

const kept: ErpDocument[][] = [];
const isSame = (code: unknown, wanted: unknown) => String(code) === String(wanted);

/** Answers the calls that every kind of document has, at the part of the server that is its own. */
export function keepDocuments<Line extends ErpDocumentLine, Document extends ErpDocument<Line>>(
  part: string,
  { kind, documents, get, remove, saves, check, saved }: Kind<Document>,
) {
  kept.push(documents);
  const find = (id: string | null | undefined) => documents.find((document) => document.id === id);

  on<Filter<FilterMap<DocumentFilter> & Restriction>>(`POST rest/erp/${part}/list`, ({ body }) => {
    const wanted = body.map ?? {};
    const found = documents.filter(
      ({ docCode, docDate, auditStatus, docStatus, docType }) =>
        (docCode ?? '').includes(wanted.docCode ?? wanted.docCodes ?? '') &&
        dateText(docDate) >= (wanted.timeFrom ?? '') &&
        dateText(docDate) <= (wanted.timeTo ?? '9999') &&
        isSame(auditStatus, wanted.auditStatus ?? auditStatus) &&
        isSame(docStatus, wanted.docStatus ?? docStatus) &&
        !isSame(docStatus, wanted.docStatusNotEqual) &&
        isSame(docType, wanted.docType ?? docType),
    );
    return pageOf(found, { ...body, sort: 'docDate' });
  });

  on(`GET rest/erp/${part}/${get}`, ({ query }) => find(query['id']));

  if (remove)
    on(`GET rest/erp/${part}/${remove}`, ({ query }) => {
      const document = find(query['ids'] || query['id']);
      if (!document) throw new Refusal('单据不存在或已被删除');
      documents.splice(documents.indexOf(document), 1);
      return 0;
    });

  for (const [call, state] of Object.entries(saves))
    on<Document>(`POST rest/erp/${part}/${call}`, ({ body, user }) => {
      const known = find(body.id);
      if (body.id && !known) throw new Refusal('单据不存在或已被删除');
      check?.(body, call);
      const document = known ?? {
        ...body,
        id: `${kind}-${Date.now()}`,
        docCode: codeOf(kind, documents.length + 1),
        createName: user.record.userAccount,
        createTime: Date.now(),
      };
      const lines = known?.itemList ?? [];
      Object.assign(document, known && body, state);
      if (body.docDate) document.docDate = dayText(toDate(body.docDate).getTime());
      document.itemList = (body.itemList ?? []).map((line, place) => ({
        // What has arrived of a line is counted here: forms need not send it.
        ...lines.find(({ id }) => id === line.id),
        ...line,
        id: line.id || `${document.id}-${place}-${Date.now()}`,
        mainId: document.id,
      }));
      if (!known) documents.push(document);
      saved?.(document, call);
    });
}

/** Approval happens elsewhere: sets the states of a document, which is named by its id or its number. */
onAnyone<Partial<ErpDocument>>('POST demo/document', ({ body }) => {
  const document = kept.flat().find(({ id, docCode }) => id === body.id || docCode === body.docCode);
  if (document) Object.assign(document, body);
});
