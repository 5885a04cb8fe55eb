import { DictConstants } from '@/kit/dict-constants';
import type { Account } from './accounts';
import { notify } from './inbox';
import { onAnyone } from './platform';

/** Called with the decision: 1 approved, 2 rejected, 5 withdrawn. */
type Decide = (status: number) => void;
const waiting = new Map<object, Decide>();

/**
 * Submits a record for approval. Nobody has to approve it: it is approved after ten seconds, and the applicant gets a
 * notification.
 */
export function submit(record: object, applicant: Account, name: string, decide: Decide) {
  const answer: Decide = (status) => {
    // The record may have been deleted or submitted again meanwhile.
    if (waiting.get(record) !== answer) return;
    waiting.delete(record);
    decide(status);
    notify(applicant, `${name}：${DictConstants.auditStatusArr.find(({ code }) => code === status)?.label}`);
  };
  waiting.set(record, answer);
  if (process.env['APPROVALS'] !== 'asked') setTimeout(answer, 10_000, 1);
}

/** Cancels the approval of a record that was deleted. */
export const withdraw = (record: object) => waiting.delete(record);

/** Decides at once about all submitted records. */
onAnyone<{ status: number }>('POST demo/decide', ({ body }) => {
  for (const answer of waiting.values()) answer(body.status);
});
