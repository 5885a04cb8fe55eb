/*
 * Serves a user's inbox and the texts of notices and activities. Marking as read changes the
 * message objects from inboxOf in place, and the unread count is taken from the same inbox at each
 * call.
 */
import type { UserMessage } from '@/providers/message-service';
import { storeFile } from '../files';
import { inboxOf } from '../inbox';
import { Content, Filter, matching, on, pageOf, rowWith } from '../platform';

on<Filter<{ markRead: boolean }>>('POST rest/portal/userMsg/list', ({ body, user }) =>
  pageOf(inboxOf(user).filter(matching(body.map)), body),
);

on(
  'GET rest/portal/userMsg/getNoReadNum',
  ({ user }) => inboxOf(user).filter(({ markRead }) => !markRead).length,
);

const read = (message: UserMessage) => Object.assign(message, { markRead: true, updateTime: Date.now() });

on('GET rest/portal/userMsg/readMsg', ({ query, user }) => read(rowWith(inboxOf(user), query['msgId'])));

on('GET rest/portal/userMsg/readMsgAll', ({ user }) => {
  // Runs over the whole inbox, so messages that were read before get a new updateTime as well.
  inboxOf(user).forEach(read);
  return true;
});

const body = `<p>各位租户：</p><p>为保障园区设施安全运行，物业将于本周六 <b>09:00 至 12:00</b> 进行检修，期间部分电梯暂停使用，
请合理安排出行。</p><ul><li>1、2 号楼：客梯停用</li><li>3 号楼：货梯停用</li></ul><p>给您带来不便，敬请谅解。</p>`;
/**
 * Stored once while the module loads, so repeated requests for the notice refer to the same file.
 */
const appendix = [
  storeFile(
    '检修安排.txt',
    new Content(
      'text/plain; charset=utf-8',
      '1 号楼、2 号楼：客梯 09:00 至 12:00 停用\n3 号楼：货梯 09:00 至 12:00 停用\n',
    ),
  ),
];

// The text is the same for any id; only "notice-1" comes with the appendix.
on<{ id: string }>('POST rest/portal/basic/getObjs', ({ body: { id } }) => ({
  id,
  bodyContent: body,
  appendixAttachmentView: id === 'notice-1' ? appendix : [],
}));

on('GET rest/portal/parkActivityNotice/get', ({ query }) => ({
  id: query['id'],
  content: '<p>中秋游园会将于园区中心广场举行，现场有灯谜、茶席与市集，欢迎携家人参加。</p>',
  appendixAttachmentView: [],
}));
