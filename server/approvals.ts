import { DictConstants } from '@/kit/dict-constants';
import type { Account } from './accounts';
import { notify } from './inbox';
import { onAnyone } from './platform';

/** Takes a decision over: 1 for yes, 2 for no, 5 for an application that was taken back. */
type Decide = (status: number) => void;
const waiting = new Map<object, Decide>();

/**
 * Hands a record in to those who approve. They are no users of the app: they say yes after ten seconds, and the
 * applicant finds a notification.
 */
export function submit(record: object, applicant: Account, name: string, decide: Decide) {
  const answer: Decide = (status) => {
    // It may have been deleted, or written anew and handed in again.
    if (waiting.get(record) !== answer) return;
    waiting.delete(record);
    decide(status);
    notify(applicant, `${name}：${DictConstants.auditStatusArr.find(({ code }) => code === status)?.label}`);
  };
  waiting.set(record, answer);
  if (process.env['APPROVALS'] !== 'asked') setTimeout(answer, 10_000, 1);
}

/** Leaves nothing to decide about a record that is gone. */
export const withdraw = (record: object) => waiting.delete(record);

/** Decides at once about all that waits. */
onAnyone<{ status: number }>('POST demo/decide', ({ body }) => {
  for (const answer of waiting.values()) answer(body.status);
});
