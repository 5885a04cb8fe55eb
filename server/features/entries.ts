/*
 * Keeps the planned, confirmed and given-up entries of new staff in one array, filled on load from
 * the newcomers and the existing archives. An entry starts at status 0 and can be changed while it
 * stays there. Confirming sets 1 and also opens an archive for the person, and giving up sets 2.
 * Lists show the entries of the user's active company.
 */
import { dateText, toDate } from '@/kit/dates';
import type { WorkInformation } from '@/kit/work-information';
import type { EntryFilter, EntryManageRecord, StoredEntry } from '@/pages/entry-manage/entry-manage.service';
import { companies } from '../accounts';
import { archives, openArchive, postOf, salaryOf } from '../archives';
import { day } from '../clock';
import { newcomers } from '../newcomers';
import { Filter, Refusal, matching, newId, on, oneOf, pageOf, remove, rowWith } from '../platform';
import { positions } from '../staff';

interface Entry extends StoredEntry {
  createTime: number;
}

/** Makes an entry from the work information of an archive. */
const entryOf = (work: WorkInformation, isWoman: boolean, details: Partial<Entry>): Entry => ({
  id: newId('entry'),
  personnelName: work.name,
  phone: work.phone,
  sex: isWoman ? 1 : 0,
  expectedEntryDate: dateText(work.entryTime),
  deptId: work.deptId,
  deptName: work.deptName,
  positionId: work.positionId,
  positionName: work.positionName,
  ...salaryOf(work),
  companyId: work.companyId,
  companyName: work.companyName,
  createTime: toDate(work.entryTime ?? 0).getTime() - 20 * day,
  ...details,
});

/** Planned entries, some of them given up, and a confirmed one for everybody who has an archive. */
const entries = [
  ...newcomers.map(({ name, phone, isWoman, enterpriseId: companyId }, place) => {
    const offered = positions.filter(({ enterpriseId }) => enterpriseId === companyId);
    const position = oneOf(offered, place * 7 + 2);
    const companyName = companies.find(({ id }) => id === companyId)?.fullName;
    const work = { name, phone, companyId, companyName, ...postOf(position.deptId, position.id) };
    // Runs in steps of five days from 20 days ago: place 0 is overdue, place 4 falls on today and
    // place 6 lies ten days ahead.
    const entryTime = Date.now() + (place * 5 - 20) * day;
    return entryOf({ id: '', ...work, entryTime }, isWoman, {
      ...(place % 6 === 4 ? { status: 2, giveUpEntryReason: '已接受其他公司的录用' } : { status: 0 }),
      remark: place ? null : '提前一周准备工位、电脑和门禁权限',
      createTime: Date.now() - place * day,
    });
  }),
  ...archives.map(({ workinformation: work, personal }) =>
    entryOf(work, personal.gender === '1', { status: 1, actualEntryDate: dateText(work.entryTime) }),
  ),
];

on<Filter<Partial<Record<keyof EntryFilter, string | null>>>>(
  'POST rest/hr/entryManageApp/list',
  ({ body, user }) => {
    const own = entries.filter(({ companyId }) => companyId === user.record.activeEnterpriseId);
    return pageOf(own.filter(matching(body.map)), body);
  },
);
on('GET rest/hr/entryManage/get', ({ query }) => rowWith(entries, query['id']));
/** Finds the entry of the person whose archive is given. */
on('GET rest/hr/entryManage/getDateByArchivesId', ({ query }) => {
  // An entry holds no archive id, so phone and company together identify the person. The first
  // match in the array wins.
  const work = archives.find(({ workinformation }) => workinformation.id === query['id'])?.workinformation;
  return entries.find(({ phone, companyId }) => phone === work?.phone && companyId === work?.companyId);
});

on<EntryManageRecord>('POST rest/hr/entryManageApp/add', ({ body }) => {
  // The fields after the body win, so a new entry starts as planned whatever status was sent.
  entries.push({ ...body, id: newId('entry'), status: 0, createTime: Date.now() });
});

/** Answers a call that changes an entry: it must still be a planned one, and gets the given status. */
const change = (call: string, status: number) =>
  on<EntryManageRecord>(`POST rest/hr/entryManageApp/${call}`, ({ body }) => {
    const entry = rowWith(entries, body.id);
    // Tested before anything is written, so a refused call leaves the entry as it was. An edit
    // keeps status 0 and can be repeated, while 1 and 2 rule out further changes here.
    if (entry.status !== 0) throw new Refusal('该人员已不是待入职状态');
    Object.assign(entry, body, { status });
    if (status !== 1) return;
    // The archive is filled from the request and not from the stored entry, so a confirming call
    // must send these fields. The position is passed on as roleIds and the sex as text.
    const { personnelName, phone, sex, deptId, positionId, companyId, actualEntryDate } = body;
    const post = { deptId, roleIds: positionId, enterpriseId: companyId };
    const person = { userName: personnelName, phone, sex: String(sex), ...post };
    openArchive(person, toDate(actualEntryDate).getTime());
  });
change('edit', 0);
change('confirmEntry', 1);
change('giveUpEntry', 2);

on('GET rest/hr/entryManageApp/delete', ({ query }) => {
  if (rowWith(entries, query['id']).status === 1) throw new Refusal('已入职的记录不能删除');
  remove(entries, query['id']);
});
