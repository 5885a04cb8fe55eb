/*
 * Serves smart door locks from example data held in memory. Locks are built first, then passwords
 * for three of them and a history of openings, and the handlers filter, page and change those
 * arrays. Adding and editing go through isTaken, which refuses a password already used on the same
 * lock, and both put the password in state 0. Nothing runs in the background: a password becomes
 * synced or expired when a list is read, because usersFor sends its rows through keepUp.
 */
import { randomUUID } from 'node:crypto';
import type { FilterMap } from '@/kit/replies';
import type {
  LockUser as AppLockUser,
  DoorLock,
  LockPassword,
  PasswordFilter,
  UnlockFilter,
  UnlockRecord,
} from '@/pages/smart-doorlock/smart-doorlock.service';
import { day, isBetween, timeText } from '../clock';
import { Filter, matching, on, oneOf, pageOf, remove, rowWith } from '../platform';

/** A password's `docStatus`: 0 on its way to the lock, 1 there, 2 failed, 3 being deleted, 4 used, 5 disabled, 6 expired. */
interface LockUser extends AppLockUser {
  tenantryId: string;
  /** 1 administrator, 2 caretaker, 3 tenant, 4 long-term, 5 visitor. */
  userRole: number;
  createTime: number;
  /** When the password was last sent to the lock. */
  sentTime: number;
}

const minutes = 60_000;
const now = Date.now();

interface Lock extends DoorLock {
  roomCode: string;
  tenantryId: string;
  parkId: string;
  userIds: string[];
}
const examples: (Partial<Lock> & Pick<Lock, 'name'>)[] = [
  { name: '3 幢 801 室大门', electricQuantity: 86 },
  { name: '3 幢 802 会议室', electricQuantity: 15, connectType: 'BLE' },
  {
    name: '3 幢 8 层东侧共享办公区与访客接待中心主入口自动感应玻璃门',
    electricQuantity: 63,
    lockStatus: 3,
  },
  { name: '3 幢 805 机房', electricQuantity: 0, lockStatus: 2, docStatus: 1, connectType: 'BLE' },
  { name: '地下一层 B 区储物间', electricQuantity: 42, lockStatus: 1, connectType: 'BLE' },
  { name: '5 幢 305 工作室', electricQuantity: 71, tenantryId: 'tenancy-2' },
];
/**
 * An example is spread over the defaults and may replace them, while the three derived fields
 * after it win. A quantity of 0 counts as no reading: the fourth lock gets null as its time, and
 * the first, at 86, gets a time 7 minutes back.
 */
const locks = examples.map((lock, index): Lock => ({
  id: `lock-${index + 1}`,
  tenantryId: 'tenancy-1',
  parkId: 'park-1',
  lockStatus: 0,
  docStatus: 0,
  connectType: 'NB',
  ...lock,
  electricQuantityTime: lock.electricQuantity ? now - (index * 50 + 7) * minutes : null,
  roomCode: `3-${899 - index}`,
  userIds: ['user-13800000001', ...(index ? [] : ['user-13800000002'])],
}));

/** Names with their password, role and state, and how often the lock opens for them. */
const people: [string, string, number, number, number?][] = [
  ['物业管理员', '902714', 1, 1],
  ['宋雨桐', '038816', 3, 1],
  ['何俊杰', '571203', 3, 1, 20],
  ['保洁王阿姨', '660412', 4, 1],
  ['杭州绿源物业服务有限公司夜间巡查与设备维护值班组', '419950', 2, 2],
  ['唐亦凡', '284617', 3, 3],
  ['蒋子涵', '735508', 3, 6],
  ['快递员', '120934', 5, 1],
  ['面试候选人 刘女士', '804471', 5, 4],
  ['访客', '065382', 5, 6],
  ['空调维修师傅', '993210', 5, 5],
];
const lockUsers = locks.slice(0, 3).flatMap(({ id: doorLockId, connectType }, lock) =>
  people.map(([name, passwords, userRole, docStatus, count = 0], index): LockUser => {
    const giveNumber = connectType === 'NB' ? 0 : count;
    const createTime = now - (index + lock + 1) * 7 * day;
    const isVisitor = userRole === 5;
    // A visitor's password in state 1 starts at load time, not at createTime, which lies weeks
    // back. Otherwise its 15 minutes would be over and keepUp would expire it on the first read.
    const start = isVisitor && docStatus === 1 ? now : createTime;
    const end = isVisitor ? start + 15 * minutes : start + (docStatus === 6 ? 3 : 365) * day;
    const isLimited = isVisitor || docStatus === 6 || giveNumber > 0;
    return {
      id: `lock-user-${lock + 1}-${index + 1}`,
      doorLockId,
      tenantryId: 'tenancy-1',
      name,
      passwords,
      giveNumberType: giveNumber ? 1 : 0,
      giveNumber,
      pwdStartTime: isLimited ? timeText(start) : null,
      pwdEndTime: isLimited ? timeText(end) : null,
      docStatus,
      userRole,
      createTime,
      sentTime: createTime,
    };
  }),
);

const openings = locks.flatMap(({ id: doorLockId }, lock) =>
  Array.from({ length: lock === 3 ? 0 : 27 - lock }, (_, index) => {
    const [userName, , userRole] = oneOf(people, index * 5 + lock);
    const recordTime = now - (index * 11 + lock + 1) * 53 * minutes;
    // Multiplying by 3 before the remainder reaches all eight values, since 3 and 8 share no
    // factor: index 0, 1, 2 and 3 give 1, 4, 7 and 2. Visitors stay at 2.
    const authType = String(userRole === 5 ? 2 : ((index * 3) % 8) + 1);
    const opening = { userName, userRole, authType, recordTime } satisfies UnlockRecord;
    return { ...opening, id: `opening-${lock}-${index}`, doorLockId, createTime: recordTime };
  }),
);

on<Filter<{ userId: string }>>('POST rest/hardware/applock/lockListNew', ({ body, user }) => {
  const { activeTenantryId, activeParkId } = user.record;
  const found = locks.filter(
    ({ userIds, tenantryId, parkId }) =>
      userIds.includes(body.map?.userId ?? '') && tenantryId === activeTenantryId && parkId === activeParkId,
  );
  return pageOf(found, body);
});

on('GET rest/hardware/doorlock/get', ({ query }) => rowWith(locks, query['id']));

on<Filter<FilterMap<UnlockFilter>>>('POST rest/hardware/applock/recordList', ({ body }) => {
  const { doorLockId, startTime, appEndTime, userRole } = body.map ?? {};
  const found = openings.filter(({ recordTime }) => isBetween(recordTime, startTime, appEndTime));
  return pageOf(found.filter(matching({ doorLockId, userRole })), body);
});

/** Marks a password as synced some seconds after it was sent, and as expired after its end. */
function keepUp(user: LockUser) {
  // The order matters: a password sent more than ten seconds ago whose end has passed goes to 1
  // here and to 6 on the next line, in one call. The stored row itself changes.
  if (user.docStatus === 0 && Date.now() - user.sentTime > 10_000) user.docStatus = 1;
  // This compares texts, so timeText must give a form that sorts in order of time. A password
  // without an end does not expire.
  if (user.docStatus === 1 && user.pwdEndTime && user.pwdEndTime < timeText()) user.docStatus = 6;
  return user;
}

type UserFilter = Filter<PasswordFilter>;
/**
 * Splits the roles over two lists: 5 goes to the visitors, the others to the regular list, and 1
 * to neither. Without a map no lock id is equal, so the result is empty and map.tenantryId is not
 * read.
 */
const usersFor = ({ map }: UserFilter, isVisitor: boolean) =>
  lockUsers
    .filter(({ doorLockId, tenantryId }) => doorLockId === map?.doorLockId && tenantryId === map.tenantryId)
    .filter(({ userRole }) => userRole !== 1 && (userRole === 5) === isVisitor)
    .map(keepUp);

on<UserFilter>('POST rest/hardware/applock/doorLockUserList', ({ body }) =>
  pageOf(usersFor(body, false), body),
);
on<UserFilter>('POST rest/hardware/applock/tempUserList', ({ body }) => pageOf(usersFor(body, true), body));

on('GET rest/hardware/applock/getTempUser', ({ query }) => rowWith(lockUsers, query['id']));
on('GET rest/hardware/applock/deleteDoorLockUser', ({ query }) => {
  remove(lockUsers, query['id']);
});

/**
 * Skips the row with the same id, so an edit that keeps its password is not refused because of
 * itself. The same digits on another lock do not count.
 */
const isTaken = ({ id, doorLockId, passwords }: Partial<LockUser>) =>
  lockUsers.some((user) => user.id !== id && user.doorLockId === doorLockId && user.passwords === passwords);

type NewUser = LockPassword & { doorLockId: string };
function add(user: NewUser, userRole: number, tenantryId: string) {
  if (isTaken(user)) return '1';
  const createTime = Date.now();
  const state = { userRole, tenantryId, docStatus: 0, createTime, sentTime: createTime };
  // The state is spread last, so the role, tenancy and times set here win over fields of those
  // names in the request.
  const added: LockUser = { id: randomUUID(), ...user, ...state };
  lockUsers.push(added);
  return added;
}

on<NewUser>('POST rest/hardware/applock/addDoorLockUser', ({ body, user }) =>
  add(body, 3, user.record.activeTenantryId),
);

on<Pick<NewUser, 'name' | 'passwords' | 'doorLockId'>>(
  'POST rest/hardware/applock/addTempUser',
  ({ body, user }) => {
    const [pwdStartTime, pwdEndTime] = [timeText(), timeText(Date.now() + 15 * minutes)];
    const pass = { ...body, giveNumberType: 1, giveNumber: 1, pwdStartTime, pwdEndTime };
    return add(pass, 5, user.record.activeTenantryId);
  },
);

on<LockUser>('POST rest/hardware/applock/editDoorLockUser', ({ body }) => {
  const user = rowWith(lockUsers, body.id);
  if (isTaken(body)) return '1';
  // An edit counts as sending the password again, so the ten seconds of keepUp restart. An expired
  // row that gets a later end goes from 6 to 0 and then to 1.
  return Object.assign(user, body, { docStatus: 0, sentTime: Date.now() });
});
