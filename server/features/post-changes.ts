import { dateText } from '@/kit/dates';
import type { PostChangeFilter, ReplacePostRecord, StoredPostChange } from '@/providers/replace-post-service';
import { submit } from '../approvals';
import { appoint, archives, ownArchive, postOf } from '../archives';
import { day } from '../clock';
import { Filter, Refusal, on, pageOf } from '../platform';
import { positions } from '../staff';

on<Filter<{ deptId: string }>>('POST rest/hr/position/list', ({ body }) =>
  pageOf(
    positions.filter(({ deptId }) => deptId === body.map?.deptId),
    body,
  ),
);

interface KeptChange extends StoredPostChange {
  createTime: number;
}

const states = ['0', '9', '1', '2', '5', '3'];
const changes = archives.slice(6, 20).map(({ workinformation: work }, place): KeptChange => {
  const auditStatus = states[place % states.length];
  const position = positions[(place * 5 + 3) % positions.length];
  const other = postOf(position?.deptId, position?.id);
  // Who was allowed to change has the new post already.
  const [old, next] = auditStatus === '1' ? [other, work] : [work, other];
  return {
    id: `change-${place + 1}`,
    applicant: work.name,
    applicantId: work.associatedId,
    jobNumber: work.jobNumber,
    workinfoId: work.id,
    entryDate: work.entryTime,
    oldDeptId: old.parentDeptId,
    oldDeptName: old.parentDeptName,
    oldPositionId: old.positionId,
    oldPositionName: old.positionName,
    newDeptId: next.deptId,
    newDeptName: next.deptName,
    newPositionId: next.positionId,
    newPositionName: next.positionName,
    replaceDate: dateText(Date.now() + (place * 3 - 12) * day),
    replaceReason:
      place % 3 ? '部门业务调整，本人同意' : '项目交付高峰期结束后按人才发展计划轮岗，两边负责人已沟通一致',
    auditStatus,
    companyId: work.companyId,
    createTime: Date.now() - place * 2 * day,
  };
});

on<Filter<Partial<PostChangeFilter & Record<'replaceDateFrom' | 'replaceDateTo', string>>>>(
  'POST rest/hr/replacePostApp/list',
  ({ body, user }) => {
    const { replaceDateFrom, replaceDateTo, auditStatus, ...texts } = body.map ?? {};
    const found = changes.filter(
      (change) =>
        change.companyId === user.record.activeEnterpriseId &&
        (['oldDeptName', 'oldPositionName', 'newDeptName', 'newPositionName'] as const).every((name) =>
          change[name]?.includes(texts[name] ?? ''),
        ) &&
        (!auditStatus || String(change.auditStatus) === auditStatus) &&
        (!replaceDateFrom || dateText(change.replaceDate) >= replaceDateFrom) &&
        (!replaceDateTo || dateText(change.replaceDate) <= replaceDateTo),
    );
    return pageOf(found, body);
  },
);
on<Filter>('POST rest/hr/replacePost/staff', ({ body, user }) =>
  pageOf(
    changes.filter(({ workinfoId }) => workinfoId === ownArchive(user)?.workinformation.id),
    body,
  ),
);

const changeOf = (id: string | null | undefined) => changes.find((change) => change.id === id);
on('GET rest/hr/replacePost/get', ({ query }) => changeOf(query['id']));
on('GET rest/hr/replacePost/delete', ({ query }) => {
  const change = changeOf(query['id']);
  if (!change || !['2', '9'].includes(String(change.auditStatus))) throw new Refusal('该申请不能删除');
  changes.splice(changes.indexOf(change), 1);
});

/** Keeps an application, and hands it in unless it is a draft. */
const save = (calls: string[], isDraft: boolean) => {
  for (const call of calls)
    on<ReplacePostRecord>(`POST rest/hr/${call}`, ({ body, user }) => {
      const id = body.id || `change-${Date.now()}`;
      const change = changeOf(id) ?? { id, createTime: Date.now() };
      if (!changes.includes(change)) changes.push(change);
      Object.assign(change, body, { id, auditStatus: isDraft ? '9' : '0' });
      if (isDraft) return;
      submit(change, user, `${body.applicant}的调岗申请`, (status) => {
        change.auditStatus = String(status);
        const archive = archives.find(({ workinformation }) => workinformation.id === body.workinfoId);
        if (archive && status === 1) appoint(archive.workinformation, body.newDeptId, body.newPositionId);
      });
    });
};
save(['replacePost/add', 'replacePostApp/edit'], true);
save(['replacePost/addSubmission', 'replacePostApp/editSubmission'], false);
