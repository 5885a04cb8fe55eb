/*
 * Lets signed-in people apply to leave and complete the handovers of colleagues who leave. An
 * application waits with status 0 until the callback given to submit receives the decision; an
 * approval then writes the leave date into the archive and puts a new record at the front of the
 * shared handovers list. The listing, detail and item calls work on that same list, so finishing
 * items there closes the record for later readers.
 */
import type { WorkInformation } from '@/kit/work-information';
import type {
  LeaveForm,
  QuitApplyRecord,
  QuitHandoverItem,
  QuitHandoverRecord,
} from '@/pages/my-archives/my-archives.service';
import { perAccount } from '../accounts';
import { submit } from '../approvals';
import { archives, ownArchive } from '../archives';
import { isBetween } from '../clock';
import { Filter, Refusal, matching, newId, on, pageOf, rowWith } from '../platform';

const resignationsOf = perAccount((): QuitApplyRecord[] => []);
for (const call of ['staff', 'staffQuit'])
  on(`POST rest/hr/quitApply/${call}`, ({ user }) => pageOf(resignationsOf(user), {}));
on<LeaveForm>('POST rest/hr/quitApply/staffAddOrEdite', ({ body, user }) => {
  // A pending or approved application blocks another one, while an application with some other
  // status does not.
  if (resignationsOf(user).some(({ status }) => status === 0 || status === 1))
    throw new Refusal('您已提交离职申请');
  const interviews = { leaderInterview: 0, personnelInterview: 0 };
  // The generated id and the status come after the form's fields, so values sent under those names
  // are overridden.
  const resignation: QuitApplyRecord = { ...body, ...interviews, id: newId('quit'), status: 0 };
  resignationsOf(user).unshift(resignation);
  submit(resignation, user, '您的离职申请', (status) => {
    Object.assign(resignation, { status, leaderInterview: 1, recordInterview: '已面谈' });
    const work = ownArchive(user)?.workinformation;
    // Without approval or without an archive the interview marks stay, but no handover is made.
    if (status !== 1 || !work) return;
    const { leaveDate, leaveReason } = body;
    // This must come before handoverOf, which takes the handover date from work.leaveDate.
    Object.assign(work, { leaveDate, leaveReason } satisfies Partial<WorkInformation>);
    // The codes become two items: '1' goes to the first of the two colleagues and '2,3' to the
    // second.
    handovers.unshift(handoverOf(work, ['1', '2,3'], '0'));
    resignation.handoverName = colleaguesOf(work).join('、');
  });
});

/** The two who take over the work of somebody who leaves. */
const colleaguesOf = ({ name }: WorkInformation) =>
  ['陈宇', '周文博', '蔡雪梅'].filter((colleague) => colleague !== name).slice(0, 2);

/** What somebody who leaves hands over. `items` are the codes of each item. */
const handoverOf = (work: WorkInformation, items: string[], handoverStatus: string): QuitHandoverRecord => ({
  id: newId('handover'),
  quitUserName: work.name,
  jobNumber: work.jobNumber,
  deptName: work.deptName,
  positionName: work.positionName,
  handoverDate: work.leaveDate,
  handoverStatus,
  itemList: items.map((handoverItem, item): QuitHandoverItem => ({
    id: newId('item'),
    handoverItem,
    trustees: colleaguesOf(work)[item ? 1 : 0],
    handoverStatus,
  })),
});

/** The latest first. */
const handovers = archives
  .filter(
    ({ enterpriseId, workinformation }) => enterpriseId === 'company-1' && workinformation.status === 'quit',
  )
  .map(({ workinformation }, place): QuitHandoverRecord => ({
    ...handoverOf(workinformation, place % 2 ? ['1', '2,3'] : ['1', '2', '4'], place < 2 ? '0' : '1'),
    remark: place ? null : '客户合同原件已移交档案室，账号权限在离职当天收回',
  }));

on<Filter<Partial<Record<string, string | null>>>>(
  'POST rest/hr/quitHandover/listForPerson',
  ({ body, user }) => {
    const { quitUserName, jobHandoverName, handoverStatus, handoverDateFrom, handoverDateTo } =
      body.map ?? {};
    const own = ownArchive(user)?.workinformation.name;
    // A handover is listed if the person is trustee of at least one item; the name searched for
    // may belong to a different item of it.
    const found = handovers
      .filter(({ itemList }) => itemList?.some(({ trustees }) => trustees === own))
      .filter(({ itemList }) => itemList?.some(matching({ trustees: jobHandoverName })))
      .filter(matching({ quitUserName, handoverStatus }))
      .filter(({ handoverDate }) => isBetween(handoverDate, handoverDateFrom, handoverDateTo));
    // The copies drop the items without touching the stored records, which the detail call still
    // reads.
    return pageOf(
      found.map((handover) => ({ ...handover, itemList: null })),
      { ...body, sort: '' },
    );
  },
);
on('GET rest/hr/quitHandover/getObjectByHandover', ({ query }) => rowWith(handovers, query['id']));
on<QuitHandoverItem>('POST rest/hr/quitHandoverItem/uploadEditObj', ({ body }) => {
  const handover = handovers.find(({ itemList }) => itemList?.some(({ id }) => id === body.id));
  const item = handover?.itemList?.find(({ id }) => id === body.id);
  // Once the whole handover is done nothing can be saved; while it is open, even a finished item
  // may be saved again.
  if (!handover || !item || handover.handoverStatus !== '0') throw new Refusal('该交接已完成');
  Object.assign(item, body, { handoverStatus: '1' });
  if (handover.itemList?.every(({ handoverStatus }) => handoverStatus === '1')) handover.handoverStatus = '1';
});
