/*
 * Answers what signed-in people ask about their own employment: work data, applications for
 * confirmation and for leaving, post changes and handovers. The account is matched to an entry in
 * people by userId, and that entry's id or name leads to the other records. Confirmations and post
 * changes are the arrays of the staff-changes module, so a confirmation added here shows up in its
 * list too, whereas resignations and handovers are kept per account.
 */
import { dateText } from '@/kit/dates';
import { DictConstants } from '@/kit/dict-constants';
import type {
  LeaveForm,
  OwnPositiveForm,
  QuitApplyRecord,
  QuitHandoverItem,
  QuitHandoverRecord,
} from '@/pages/my-archives/my-archives.service';
import { Account, perAccount } from '../accounts';
import { day } from '../clock';
import { Filter, Refusal, on, pageOf } from '../platform';
import { people } from './organisation';
import { workOf } from './archives';
import { confirmations, postChanges } from './staff-changes';

/** What the archive says of the signed-in person's work. */
function ownWork({ record }: Account) {
  const person = people.find(({ userId }) => userId === record.id);
  const work = person && workOf(person.id);
  if (!work) return undefined;
  // The parent department replaces the department fields in a copy, so the archive itself stays as
  // it was.
  return {
    ...work,
    deptId: work.parentDeptId,
    deptName: work.parentDeptName,
    employeeType: DictConstants.staffType[0]?.code,
  };
}
on<Filter>('POST rest/hr/workinformation/staff', ({ body, user }) => {
  const work = ownWork(user);
  return pageOf(work ? [work] : [], body);
});
on('GET rest/hr/positiveManage/getWorkinformation', ({ user }) => ownWork(user));
on('GET rest/hr/entryManage/getDateByArchivesId', () => ({ trialSalary: 12_000, wages: 15_000 }));

/** Applications that people made themselves carry the archive's id in a field of their own. */
const ownConfirmations = ({ record }: Account) =>
  confirmations.filter(
    ({ personalName }) => personalName === people.find(({ userId }) => userId === record.id)?.userName,
  );
// The filter has made a new array, so reversing it puts the latest first without disturbing the
// shared confirmations.
on<Filter>('POST rest/hr/positiveManage/staff', ({ body, user }) =>
  pageOf(ownConfirmations(user).reverse(), { ...body, sort: '' }),
);
on('POST rest/hr/positiveManage/staffPositive', ({ user }) => pageOf(ownConfirmations(user).reverse(), {}));
on<OwnPositiveForm>('POST rest/hr/positiveManage/staffAddOrEdite', ({ body }) => {
  // With the twelve initial records the first new id is positive-113, beyond their 001 to 012.
  confirmations.push({ ...body, id: `positive-${String(confirmations.length + 101)}`, status: 0 });
});

// Post changes refer to a person by the id of the work record, hence the detour through ownWork.
on<Filter<{ personalId: string }>>('POST rest/hr/replacePost/staff', ({ body, user }) =>
  pageOf(
    postChanges.filter(({ workinfoId }) => workinfoId === ownWork(user)?.id),
    body,
  ),
);

const resignationsOf = perAccount((): QuitApplyRecord[] => []);
on<Filter>('POST rest/hr/quitApply/staff', ({ body, user }) =>
  pageOf(resignationsOf(user), { ...body, sort: '' }),
);
on('POST rest/hr/quitApply/staffQuit', ({ user }) => pageOf(resignationsOf(user), {}));
on<LeaveForm>('POST rest/hr/quitApply/staffAddOrEdite', ({ body, user }) => {
  const id = `quit-${Date.now()}`;
  resignationsOf(user).unshift({ ...body, id, status: 0, leaderInterview: 0, personnelInterview: 0 });
});

/**
 * Builds up to thirteen example handovers in which the account's person receives the first item
 * and the leaver is named for the others. The first two are open, the rest done. Dates start three
 * days ahead and go back nine days per record: place 0 gives +3, place 1 gives -6. An account
 * without an entry in people gets an empty list.
 */
const handoversOf = perAccount(({ record }): QuitHandoverRecord[] => {
  const staff = people.slice(20, 33);
  const receiver = people.find(({ userId }) => userId === record.id)?.userName;
  return receiver
    ? staff.map((person, place) => ({
        id: `handover-${place + 1}`,
        quitUserName: person.userName,
        jobNumber: workOf(person.id)?.jobNumber,
        deptName: workOf(person.id)?.parentDeptName,
        positionName: workOf(person.id)?.positionName,
        handoverDate: dateText(Date.now() - (place * 9 - 3) * day),
        handoverStatus: place < 2 ? '0' : '1',
        remark: place ? null : '客户合同原件已移交档案室，账号权限在离职当天收回',
        itemList: (place % 2 ? ['1', '2,3'] : ['1', '2', '4']).map(
          (handoverItem, item): QuitHandoverItem => ({
            id: `handover-${place + 1}-${item + 1}`,
            handoverItem,
            trustees: item ? person.userName : receiver,
            handoverStatus: place < 2 ? '0' : '1',
          }),
        ),
      }))
    : [];
});
on<Filter<Partial<Record<string, string | null>>>>(
  'POST rest/hr/quitHandover/listForPerson',
  ({ body, user }) => {
    const { quitUserName, jobHandoverName, handoverStatus, handoverDateFrom, handoverDateTo } =
      body.map ?? {};
    // Missing filters let everything through. Dates are compared as text, with '' below and '9999'
    // above them to stand for an open end; both bounds are included.
    const found = handoversOf(user).filter(
      (handover) =>
        (handover.quitUserName ?? '').includes(quitUserName ?? '') &&
        (!jobHandoverName ||
          handover.itemList?.some(({ trustees }) => trustees?.includes(jobHandoverName))) &&
        (!handoverStatus || handover.handoverStatus === handoverStatus) &&
        dateText(handover.handoverDate) >= (handoverDateFrom ?? '') &&
        dateText(handover.handoverDate) <= (handoverDateTo || '9999'),
    );
    return pageOf(
      found.map((handover) => ({ ...handover, itemList: null })),
      { ...body, sort: '' },
    );
  },
);
on('GET rest/hr/quitHandover/getObjectByHandover', ({ query, user }) =>
  handoversOf(user).find(({ id }) => id === query['id']),
);
on<QuitHandoverItem>('POST rest/hr/quitHandoverItem/uploadEditObj', ({ body, user }) => {
  const handover = handoversOf(user).find(({ itemList }) => itemList?.some(({ id }) => id === body.id));
  const item = handover?.itemList?.find(({ id }) => id === body.id);
  if (!handover || !item || handover.handoverStatus !== '0') throw new Refusal('该交接已完成');
  Object.assign(item, body, { handoverStatus: '1' });
  // The last item to be finished closes the handover, after which further uploads are refused.
  if (handover.itemList?.every(({ handoverStatus }) => handoverStatus === '1')) handover.handoverStatus = '1';
});
