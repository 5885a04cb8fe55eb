/*
 * Handles the confirmation of employees after their probation, both for those who manage staff and
 * for employees themselves. Both ways of applying meet in one function, which stores a waiting
 * confirmation and submits it for approval. The approval callback updates the confirmation and, if
 * approved, the archive, which takes the person off the probation list. The sample confirmations
 * are derived from the archives at load.
 */
import { dateText } from '@/kit/dates';
import type { WorkInformation } from '@/kit/work-information';
import type { OwnPositiveForm } from '@/pages/my-archives/my-archives.service';
import type {
  PersonFilter,
  PersonSummary,
  PositiveFilter,
  PositiveForm,
  PositiveRecord,
} from '@/providers/positive-manage-service';
import { Account, ofCompany } from '../accounts';
import { submit, withdraw } from '../approvals';
import { StoredArchive, archives, ownArchive, salaryOf } from '../archives';
import { Filter, Outcome, Refusal, matching, newId, on, pageOf, remove } from '../platform';

const isOnProbation = ({ workinformation }: StoredArchive) => workinformation.status === 'probation_period';

/**
 * Joins the two halves of an archive. The id is that of the person, not of the archive, and
 * applications refer to it as `personalId`.
 */
const summaryOf = ({ workinformation: work, personal }: StoredArchive): PersonSummary => ({
  id: personal.id ?? '',
  name: work.name ?? '',
  gender: Number(personal.gender),
  deptId: work.deptId,
  deptName: work.deptName,
  positionId: work.positionId,
  positionName: work.positionName,
  jobNumber: work.jobNumber,
  entryTime: dateText(work.entryTime),
});
on<Filter<Partial<PersonFilter>>>('POST rest/hr/personal/list', ({ body, user }) => {
  // Just these two fields are matched; others in the request have no effect.
  const { name, deptName } = body.map ?? {};
  const found = archives.filter(ofCompany(user)).filter(isOnProbation).map(summaryOf);
  return pageOf(found.filter(matching({ name, deptName })), body);
});

/** A confirmation, and the company that the person works for. */
interface Confirmation extends PositiveRecord {
  enterpriseId: string;
}
/** Applications in every state: approved, waiting and rejected. */
const confirmations = archives.slice(3, 20).map((archive, place): Confirmation => {
  // The person's id and name are taken out under new names, because a confirmation has an id of
  // its own that the spread would otherwise clash with.
  const { id: personalId, name: personalName, ...person } = summaryOf(archive);
  const { trialSalary, wages } = salaryOf(archive.workinformation);
  const { correctionTime, estimateCorrectionTime, positiveEvaluation } = archive.workinformation;
  // Someone no longer on probation gets state 1. For those still on it the place decides: an even
  // place gives 0, waiting, and an odd one gives 2, rejected.
  return {
    ...person,
    id: newId('positive'),
    personalId,
    personalName,
    frontMoney: trialSalary,
    afterMoney: wages,
    correctionTime: correctionTime ?? estimateCorrectionTime,
    positiveEvaluation,
    achievementDescribe:
      place % 2 ? null : '独立完成两个迭代的需求开发与联调，线上无严重缺陷；协助新人熟悉项目。',
    status: isOnProbation(archive) ? (place % 2) * 2 : 1,
    enterpriseId: archive.enterpriseId,
  };
});

on<Filter<Partial<PositiveFilter>>>('POST rest/hr/positiveManageForApp/list', ({ body, user }) =>
  pageOf(confirmations.filter(ofCompany(user)).filter(matching(body.map)), body),
);
on('GET rest/hr/positiveManageForApp/deleteByIds', ({ query }) => {
  // The removed confirmation is handed on, so that its approval is withdrawn along with it.
  withdraw(remove(confirmations, query['ids']));
  return 0;
});

/**
 * Finds the user's confirmations through the person in their own archive, so those entered by
 * somebody else for them are included.
 */
const ownConfirmations = (user: Account) =>
  pageOf(
    confirmations.filter(({ personalId }) => personalId === ownArchive(user)?.personal.id),
    { sort: 'id', dir: 'desc' },
  );
on('POST rest/hr/positiveManage/staff', ({ user }) => ownConfirmations(user));
on('POST rest/hr/positiveManage/staffPositive', ({ user }) => ownConfirmations(user));

/**
 * Returns nothing on success and an outcome when a confirmation is already waiting; a missing
 * archive is thrown as a refusal.
 */
function apply(archive: StoredArchive | undefined, form: PositiveForm | OwnPositiveForm, applicant: Account) {
  if (!archive) throw new Refusal('该员工没有档案');
  const { workinformation, personal, enterpriseId } = archive;
  // Just a waiting confirmation blocks a new one, so a person can apply again after a rejection.
  if (confirmations.some(({ personalId, status }) => personalId === personal.id && status === 0))
    // A reply with the status 1 instead of an error: the app has to show both.
    return new Outcome(1, '该员工已有审批中的转正申请');
  const id = newId('positive');
  // The fixed fields follow the form, so id, person, state and company cannot come from the input.
  const confirmation = { ...form, id, personalId: personal.id, status: 0, enterpriseId };
  confirmations.push(confirmation);
  submit(confirmation, applicant, `${form.personalName}的转正申请`, (status) => {
    confirmation.status = status;
    // Anything but approval ends here and leaves the archive as it was.
    if (status !== 1) return;
    const { correctionTime, achievementDescribe } = form;
    // Changed in place, with the date and achievements from the form. The new status also ends the
    // match in `isOnProbation`.
    Object.assign(workinformation, {
      status: 'incumbency',
      correctionTime,
      achievementDescribe,
    } satisfies Partial<WorkInformation>);
  });
  return undefined;
}
on<PositiveForm>('POST rest/hr/positiveManageForApp/addOrEdite', ({ body, user }) =>
  apply(
    archives.find(({ personal }) => personal.id === body.personalId),
    body,
    user,
  ),
);
// The archive comes from the user, not from an id in the body, so this call applies for the user's
// own confirmation.
on<OwnPositiveForm>('POST rest/hr/positiveManage/staffAddOrEdite', ({ body, user }) =>
  apply(ownArchive(user), body, user),
);
