/*
 * Keeps applications to move staff to another post, from draft to the decision that changes the
 * archive. The list starts with samples derived from archives, and new applications join it
 * through save, which also registers the routes for drafts and submissions. submit receives a
 * callback that records the decision and, on approval, writes the new post into the archive.
 * canChange guards both saving and deletion, so an application under approval or already approved
 * stays as it is.
 */
import { dateText } from '@/kit/dates';
import type { PostChangeFilter, ReplacePostRecord, StoredPostChange } from '@/providers/replace-post-service';
import { submit } from '../approvals';
import { archives, followArchive, ownArchive, postOf } from '../archives';
import { day, isBetween } from '../clock';
import { Filter, Refusal, matching, newId, on, oneOf, pageOf, remove, rowWith } from '../platform';
import { positions } from '../staff';

on<Filter<{ deptId: string }>>('POST rest/hr/position/list', ({ body }) =>
  pageOf(positions.filter(matching(body.map)), body),
);

interface KeptChange extends StoredPostChange {
  createTime: number;
}

/**
 * Of these, 0 is submitted, 1 approved, 2 rejected and 9 a draft; canChange admits just 2 and 9.
 */
const states = ['0', '9', '1', '2', '5', '3'];
const changes = archives.slice(6, 20).map(({ workinformation: work }, place): KeptChange => {
  const auditStatus = oneOf(states, place);
  const position = oneOf(positions, place * 5 + 3);
  const other = postOf(position.deptId, position.id);
  // After an approval the archive has the new post already.
  const [old, next] = auditStatus === '1' ? [other, work] : [work, other];
  // The dates of change run in steps of three days from 12 days ago at place 0, so place 4 falls
  // on today and place 5 three days ahead.
  return {
    id: newId('change'),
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
    // The date fields are taken out first, because matching would otherwise compare them as plain
    // fields of a change. Only the replaceDate range is applied; timeFrom and timeTo are dropped.
    const { replaceDateFrom, replaceDateTo, timeFrom: _, timeTo: __, ...texts } = body.map ?? {};
    const found = changes
      .filter(({ companyId }) => companyId === user.record.activeEnterpriseId)
      .filter(matching(texts))
      .filter(({ replaceDate }) => isBetween(replaceDate, replaceDateFrom, replaceDateTo));
    return pageOf(found, body);
  },
);
on<Filter>('POST rest/hr/replacePost/staff', ({ body, user }) => {
  const own = ownArchive(user)?.workinformation.id;
  return pageOf(
    changes.filter(({ workinfoId }) => workinfoId === own),
    body,
  );
});

on('GET rest/hr/replacePost/get', ({ query }) => rowWith(changes, query['id']));
/** Only drafts and rejected applications can be changed and deleted. */
const canChange = ({ auditStatus }: KeptChange) => auditStatus === '2' || auditStatus === '9';

on('GET rest/hr/replacePost/delete', ({ query }) => {
  if (!canChange(rowWith(changes, query['id']))) throw new Refusal('该申请不能删除');
  remove(changes, query['id']);
});

/** Stores an application, and submits it unless it is a draft. */
const save = (calls: string[], isDraft: boolean) => {
  for (const call of calls)
    on<ReplacePostRecord>(`POST rest/hr/${call}`, ({ body, user }) => {
      // The id in the body, not the route, decides between changing and adding. A new change
      // starts as 9 so that it passes the canChange check below.
      const change: KeptChange = body.id
        ? rowWith(changes, body.id)
        : { id: newId('change'), createTime: Date.now(), auditStatus: '9' };
      if (!canChange(change)) throw new Refusal('该申请已提交，请重新查看');
      if (!body.id) changes.push(change);
      // The id and status follow the body, so the client can set neither. This runs after the
      // check, which needs the stored status.
      Object.assign(change, body, { id: change.id, auditStatus: isDraft ? '9' : '0' });
      if (isDraft) return;
      // The callback runs with the decision. The status is stored as text first, even if the
      // archive is gone; a 2 therefore reopens the application for changes, while only a 1 moves
      // the person. followArchive comes last because it needs the archive with its new post.
      submit(change, user, `${body.applicant}的调岗申请`, (status) => {
        change.auditStatus = String(status);
        const archive = archives.find(({ workinformation }) => workinformation.id === body.workinfoId);
        if (!archive || status !== 1) return;
        Object.assign(archive.workinformation, postOf(body.newDeptId, body.newPositionId));
        followArchive(archive.workinformation);
      });
    });
};
save(['replacePost/add', 'replacePostApp/edit'], true);
save(['replacePost/addSubmission', 'replacePostApp/editSubmission'], false);
