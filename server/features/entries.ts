import { dateText } from '@/kit/dates';
import type { EntryFilter, EntryManageRecord, StoredEntry } from '@/pages/entry-manage/entry-manage.service';
import { companies, perAccount } from '../accounts';
import { day } from '../clock';
import { Filter, Refusal, matches, on, pageOf } from '../platform';
import { newcomers } from './newcomers';
import { departments, positions } from './organisation';

const entriesOf = perAccount(({ record }) =>
  newcomers.map(({ name, isWoman }, place) => {
    const position = positions[(place * 7 + 2) % positions.length];
    const expected = Date.now() + (place * 5 - 20) * day;
    const status = place % 4 === 1 ? 1 : place % 6 === 5 ? 2 : 0;
    return {
      id: `entry-${String(place + 1).padStart(3, '0')}`,
      personnelName: name,
      phone: `1385710${String(2300 + place * 17)}`,
      sex: isWoman ? 1 : 0,
      expectedEntryDate: dateText(expected),
      actualEntryDate: status === 1 ? dateText(expected + day) : '',
      deptId: position?.deptId,
      deptName: departments.find(({ id }) => id === position?.deptId)?.deptName,
      positionId: position?.id,
      positionName: position?.roleName,
      trialSalary: String(8000 + place * 300),
      wages: String(9500 + place * 300),
      companyId: record.activeEnterpriseId,
      companyName: companies.find(({ id }) => id === record.activeEnterpriseId)?.fullName,
      status,
      remark: place ? '' : '提前一周准备工位、电脑和门禁权限',
      giveUpEntryReason: status === 2 ? '已接受其他公司的录用' : '',
      createTime: Date.now() - place * day,
    } satisfies StoredEntry & { createTime: number } as StoredEntry & { createTime: number };
  }),
);

on<Filter<Partial<Record<keyof EntryFilter, string | null>>>>(
  'POST rest/hr/entryManageApp/list',
  ({ body, user }) => {
    const { sex, ...texts } = body.map ?? {};
    const found = entriesOf(user).filter(
      (entry) => (!sex || String(entry.sex) === sex) && matches(entry, texts),
    );
    return pageOf(found, body);
  },
);
on('GET rest/hr/entryManage/get', ({ query, user }) => entriesOf(user).find(({ id }) => id === query['id']));
on<EntryManageRecord>('POST rest/hr/entryManageApp/add', ({ body, user }) => {
  entriesOf(user).push({ ...body, id: `entry-${Date.now()}`, status: 0, createTime: Date.now() });
});

/** Only a planned entry changes, and keeps the state that the call gives it. */
const change = (call: string, status: number) =>
  on<EntryManageRecord>(`POST rest/hr/entryManageApp/${call}`, ({ body, user }) => {
    const entry = entriesOf(user).find(({ id }) => id === body.id);
    if (!entry || String(entry.status) !== '0') throw new Refusal('该人员已不是待入职状态');
    Object.assign(entry, body, { status });
  });
change('edit', 0);
change('confirmEntry', 1);
change('giveUpEntry', 2);

on('GET rest/hr/entryManageApp/delete', ({ query, user }) => {
  const entries = entriesOf(user);
  const place = entries.findIndex(({ id, status }) => id === query['id'] && String(status) !== '1');
  if (place < 0) throw new Refusal('已入职的记录不能删除');
  entries.splice(place, 1);
});
