/*
 * Holds two shared arrays, the post changes and the confirmations after probation, both filled
 * with examples when the module loads and then searched, extended and shortened by the calls here.
 * Applications are stored with a saved or pending state, and demo/approve later sets the outcome.
 * The arrays are exported, so they are changed in place and not replaced, which keeps importing
 * modules on the same data.
 */
import { dateText } from '@/kit/dates';
import type {
  PersonFilter,
  PersonSummary,
  PositiveFilter,
  PositiveForm,
  PositiveRecord,
} from '@/providers/positive-manage-service';
import type { PostChangeFilter, ReplacePostRecord, StoredPostChange } from '@/providers/replace-post-service';
import { day } from '../clock';
import { Filter, Outcome, Refusal, on, onAnyone, pageOf } from '../platform';
import { workOf } from './archives';
import { Person, departments, people, positions } from './organisation';

/**
 * For a phone ending in 12345 this gives YF12345.
 */
const jobNumberOf = ({ phone }: Person) => `YF${phone.slice(-5)}`;
const departmentOf = (id: string) => departments.find((department) => department.id === id);
const positionOf = (id: string) => positions.find((position) => position.id === id);

on<Filter<{ deptId: string }>>('POST rest/hr/position/list', ({ body }) =>
  pageOf(
    positions.filter(({ deptId }) => deptId === body.map?.deptId),
    body,
  ),
);

/**
 * An empty search matches any text, while a missing text counts as '' and fails a search for
 * something.
 */
const includes = (text: string | null | undefined, wanted: string | null | undefined) =>
  !wanted || (text ?? '').includes(wanted);

interface KeptChange extends StoredPostChange {
  createTime: number;
}
/**
 * People without a work record yield no entry, so the numbers in the ids may have gaps. The index
 * (place * 5 + 3) spreads the targets: with 12 positions, places 0, 1 and 2 get 3, 8 and 1.
 * Replacement dates start twelve days ago and move on by three days, reaching today at place 4.
 */
export const postChanges: KeptChange[] = people.slice(6, 20).flatMap((person, place): KeptChange[] => {
  const work = workOf(person.id);
  const target = positions[(place * 5 + 3) % positions.length];
  if (!work || !target) return [];
  return [
    {
      id: `change-${place + 1}`,
      applicant: person.userName,
      applicantId: person.id,
      jobNumber: work.jobNumber,
      workinfoId: work.id,
      entryDate: work.entryTime,
      oldDeptId: work.parentDeptId,
      oldDeptName: work.parentDeptName,
      oldPositionId: work.positionId,
      oldPositionName: work.positionName,
      newDeptId: target.deptId,
      newDeptName: departmentOf(target.deptId)?.deptName,
      newPositionId: target.id,
      newPositionName: target.roleName,
      replaceDate: dateText(Date.now() + (place * 3 - 12) * day),
      replaceReason:
        place % 3 ? '部门业务调整，本人同意' : '项目交付高峰期结束后按人才发展计划轮岗，两边负责人已沟通一致',
      auditStatus: ['0', '9', '1', '2', '5', '3'][place % 6],
      companyId: person.enterpriseId,
      createTime: Date.now() - place * 2 * day,
    },
  ];
});

on<Filter<Partial<PostChangeFilter & Record<'replaceDateFrom' | 'replaceDateTo', string>>>>(
  'POST rest/hr/replacePostApp/list',
  ({ body }) => {
    // After the state and the dates are taken out, names holds the text filters that the loop
    // below reads by field.
    const { replaceDateFrom, replaceDateTo, auditStatus, ...names } = body.map ?? {};
    const found = postChanges.filter(
      (change) =>
        (['oldDeptName', 'oldPositionName', 'newDeptName', 'newPositionName'] as const).every((field) =>
          includes(change[field], names[field]),
        ) &&
        (!auditStatus || String(change.auditStatus) === auditStatus) &&
        (!replaceDateFrom || dateText(change.replaceDate) >= replaceDateFrom) &&
        (!replaceDateTo || dateText(change.replaceDate) <= replaceDateTo),
    );
    return pageOf(found, body);
  },
);

const changeOf = (id: string | null | undefined) => postChanges.find((change) => change.id === id);
on('GET rest/hr/replacePost/get', ({ query }) => changeOf(query['id']));
on('GET rest/hr/replacePost/delete', ({ query }) => {
  const change = changeOf(query['id']);
  // String() is needed because demo/approve may store the state as a number. States 0 and 1, for
  // example, cannot be deleted.
  if (!change || !['2', '9'].includes(String(change.auditStatus))) throw new Refusal('该申请不能删除');
  postChanges.splice(postChanges.indexOf(change), 1);
});

// Saving gives state 9, which may still be deleted; submitting gives 0, which may not.
for (const [call, auditStatus] of [
  ['replacePost/add', '9'],
  ['replacePost/addSubmission', '0'],
  ['replacePostApp/edit', '9'],
  ['replacePostApp/editSubmission', '0'],
])
  on<ReplacePostRecord>(`POST rest/hr/${call}`, ({ body }) => {
    const known = changeOf(body.id);
    // A known id is overwritten whichever of the four calls is used. auditStatus comes last so
    // that the call, not the form, decides the state.
    if (known) Object.assign(known, body, { auditStatus });
    else {
      const id = `change-${Date.now()}`;
      postChanges.push({ ...body, id, auditStatus, createTime: Date.now() });
    }
  });

/**
 * Up to 23 example people: the first joined 60 days ago, and each further one a day earlier.
 */
const onProbation = people.slice(10, 33).map((person, place): PersonSummary => ({
  id: `person-${String(place + 1).padStart(3, '0')}`,
  name: person.userName,
  gender: place % 3 ? 2 : 1,
  deptId: person.deptId,
  deptName: departmentOf(person.deptId)?.deptName,
  positionId: person.roleIds,
  positionName: positionOf(person.roleIds)?.roleName,
  jobNumber: jobNumberOf(person),
  entryTime: dateText(Date.now() - (60 + place) * day),
}));
on<Filter<Partial<PersonFilter>>>('POST rest/hr/personal/list', ({ body }) =>
  pageOf(
    onProbation.filter(
      ({ name, deptName }) => includes(name, body.map?.name) && includes(deptName, body.map?.deptName),
    ),
    body,
  ),
);

export const confirmations: PositiveRecord[] = onProbation.slice(0, 12).map((person, place) => ({
  id: `positive-${String(place + 1).padStart(3, '0')}`,
  personalId: person.id,
  personalName: person.name,
  deptId: person.deptId,
  deptName: person.deptName,
  positionId: person.positionId,
  positionName: person.positionName,
  frontMoney: 8000 + place * 500,
  afterMoney: 9500 + place * 500,
  entryTime: person.entryTime,
  correctionTime: dateText(Date.now() + place * day),
  achievementDescribe:
    place % 2 ? null : '独立完成两个迭代的需求开发与联调，线上无严重缺陷；协助新人熟悉项目。',
  status: place % 3,
}));
on<Filter<Partial<PositiveFilter>>>('POST rest/hr/positiveManageForApp/list', ({ body }) =>
  pageOf(
    confirmations.filter(
      ({ personalName, deptName }) =>
        includes(personalName, body.map?.personalName) && includes(deptName, body.map?.deptName),
    ),
    body,
  ),
);
on('GET rest/hr/positiveManageForApp/deleteByIds', ({ query }) => {
  const place = confirmations.findIndex(({ id }) => id === query['ids']);
  if (place >= 0) confirmations.splice(place, 1);
  // The reply is a code: 0 after a deletion, 1 when the id was not found.
  return place >= 0 ? 0 : 1;
});
on<PositiveForm>('POST rest/hr/positiveManageForApp/addOrEdite', ({ body }) => {
  // A pending application blocks a new one; decided ones do not.
  if (confirmations.some(({ personalId, status }) => personalId === body.personalId && status === 0))
    // Some refusals come as a plain reply.
    return new Outcome(1, '该员工已有审批中的转正申请');
  const id = `positive-${String(confirmations.length + 101)}`;
  confirmations.push({ ...body, id, status: 0 });
  return undefined;
});

/** Approval happens elsewhere: sets the state of any of these applications. */
onAnyone<{ id: string; status: string | number }>('POST demo/approve', ({ body: { id, status } }) => {
  // The prefixes change- and positive- keep the two kinds of id apart, so a call alters one kind
  // of record; an unknown id alters none.
  const change = changeOf(id);
  if (change) change.auditStatus = status;
  const confirmation = confirmations.find((record) => record.id === id);
  // The check for pending applications compares the status with the number 0, so text must be
  // converted here.
  if (confirmation) confirmation.status = Number(status);
});
