/*
 * Gives an account its example notifications and appends later ones to the list that `inboxOf`
 * returns.
 */
import type { UserMessage } from '@/providers/message-service';
import { Account, perAccount } from './accounts';
import { oneOf } from './platform';

interface Message extends UserMessage {
  updateTime: number;
}

const hours = 3_600_000;
/**
 * The third text has to stay the activity: `inboxOf` knows it only by its place, and gives
 * messages 3, 10, 17 and 24 the type of an activity.
 */
const contents = [
  '关于电梯年度检修的通知',
  '您有一笔租金账单即将到期，请及时缴纳',
  '中秋游园会报名开始',
  '园区停车场收费标准调整公告',
  '消防演练安排，请各企业派人参加',
  '空调系统清洗通知',
  '创业沙龙：从零到一的产品设计',
];

/** The notifications of an account. New accounts have none. */
export const inboxOf = perAccount(({ role }) =>
  Array.from({ length: role ? 26 : 0 }, (_, index): Message => {
    // Index 0 lies 1 hour back and index 1 lies 10, so the examples run from the newest to the
    // oldest.
    const sendDate = Date.now() - (index * 9 + 1) * hours;
    return {
      id: `message-${index + 1}`,
      msgContent: oneOf(contents, index),
      sendDate,
      updateTime: sendDate,
      markRead: index >= 12,
      businessObjId: `notice-${index + 1}`,
      businessObjType: index % contents.length === 2 ? 'parkActivityNotice' : 'SYSNOTICE',
    };
  }),
);

/** Adds a notification without a text behind it. */
export function notify(account: Account, msgContent: string) {
  const now = Date.now();
  const about = { businessObjId: '', businessObjType: 'AUDIT' };
  const inbox = inboxOf(account);
  // Counts on from the length of the list: 26 examples are followed by message-27.
  const id = `message-${inbox.length + 1}`;
  inbox.push({ ...about, id, msgContent, sendDate: now, updateTime: now, markRead: false });
}
