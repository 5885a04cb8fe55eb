import { dateText } from '@/kit/dates';
import type { EntryFilter, EntryManageRecord, StoredEntry } from '@/pages/entry-manage/entry-manage.service';
import { companies } from '../accounts';
import { archives, openArchive, salaryOf } from '../archives';
import { day } from '../clock';
import { newcomers } from '../newcomers';
import { Filter, Refusal, matches, on, pageOf } from '../platform';
import { departments, positions } from '../staff';

interface Entry extends StoredEntry {
  createTime: number;
}

/** Who is expected, and some who have gone elsewhere. */
const expected = newcomers.map(({ name, phone, isWoman, companyId }, place): Entry => {
  const offered = positions.filter(({ enterpriseId }) => enterpriseId === companyId);
  const position = offered[(place * 7 + 2) % offered.length];
  const status = place % 6 === 4 ? 2 : 0;
  return {
    id: `entry-${String(place + 101)}`,
    personnelName: name,
    phone,
    sex: isWoman ? 1 : 0,
    expectedEntryDate: dateText(Date.now() + (place * 5 - 20) * day),
    actualEntryDate: null,
    deptId: position?.deptId,
    deptName: departments.find(({ id }) => id === position?.deptId)?.deptName,
    positionId: position?.id,
    positionName: position?.roleName,
    trialSalary: String(8000 + place * 300),
    wages: String(9500 + place * 300),
    companyId,
    companyName: companies.find(({ id }) => id === companyId)?.fullName,
    status,
    remark: place ? null : '提前一周准备工位、电脑和门禁权限',
    giveUpEntryReason: status ? '已接受其他公司的录用' : '',
    createTime: Date.now() - place * day,
  };
});

/** Whoever works in a company was expected there once. */
const joined = archives.map(({ workinformation: work, personal }, place): Entry => ({
  id: `entry-${String(place + 201)}`,
  personnelName: work.name,
  phone: work.phone,
  sex: personal.gender === '1' ? 1 : 0,
  expectedEntryDate: dateText(work.entryTime),
  actualEntryDate: dateText(work.entryTime),
  deptId: work.deptId,
  deptName: work.deptName,
  positionId: work.positionId,
  positionName: work.positionName,
  ...salaryOf(work),
  companyId: work.companyId,
  companyName: work.companyName,
  status: 1,
  remark: '入职手续已办理齐全',
  createTime: new Date(work.entryTime ?? 0).getTime() - 20 * day,
}));

const entries = [...expected, ...joined];

on<Filter<Partial<Record<keyof EntryFilter, string | null>>>>(
  'POST rest/hr/entryManageApp/list',
  ({ body, user }) => {
    const { sex, ...texts } = body.map ?? {};
    const found = entries.filter(
      (entry) =>
        entry.companyId === user.record.activeEnterpriseId &&
        (!sex || String(entry.sex) === sex) &&
        matches(entry, texts),
    );
    return pageOf(found, body);
  },
);
on('GET rest/hr/entryManage/get', ({ query }) => entries.find(({ id }) => id === query['id']));
/** The entry that an archive began with. */
on('GET rest/hr/entryManage/getDateByArchivesId', ({ query }) => {
  const work = archives.find(({ workinformation }) => workinformation.id === query['id'])?.workinformation;
  return entries.find(({ phone, companyId }) => phone === work?.phone && companyId === work?.companyId);
});

on<EntryManageRecord>('POST rest/hr/entryManageApp/add', ({ body }) => {
  entries.push({ ...body, id: `entry-${Date.now()}`, status: 0, createTime: Date.now() });
});

/** Only a planned entry changes, and keeps the state that the call gives it. */
const change = (call: string, status: number) =>
  on<EntryManageRecord>(`POST rest/hr/entryManageApp/${call}`, ({ body }) => {
    const entry = entries.find(({ id }) => id === body.id);
    if (!entry || String(entry.status) !== '0') throw new Refusal('该人员已不是待入职状态');
    Object.assign(entry, body, { status });
    if (status !== 1) return;
    const {
      personnelName: userName,
      phone,
      sex,
      deptId,
      positionId: roleIds,
      companyId: enterpriseId,
    } = body;
    openArchive({ userName, phone, sex: String(sex), deptId, roleIds, enterpriseId });
  });
change('edit', 0);
change('confirmEntry', 1);
change('giveUpEntry', 2);

on('GET rest/hr/entryManageApp/delete', ({ query }) => {
  const place = entries.findIndex(({ id, status }) => id === query['id'] && String(status) !== '1');
  if (place < 0) throw new Refusal('已入职的记录不能删除');
  entries.splice(place, 1);
});
