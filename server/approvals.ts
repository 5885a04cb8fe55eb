import type { Account } from './accounts';
import { notify } from './inbox';
import { onAnyone } from './platform';

/** What waits for approval, by its record. */
const waiting = new Map<object, () => void>();

/**
 * Hands a record in to those who approve. They are no users of the app: they say yes after ten seconds, and the
 * applicant finds a notification.
 */
export function submit(record: object, applicant: Account, name: string, approve: () => void) {
  const decide = () => {
    // It may have been withdrawn, or written anew and handed in again.
    if (waiting.get(record) !== decide) return;
    waiting.delete(record);
    approve();
    notify(applicant, `${name}已审批通过`);
  };
  waiting.set(record, decide);
  if (process.env['APPROVALS'] !== 'asked') setTimeout(decide, 10_000);
}

/** Takes back what is decided otherwise, or deleted. */
export const withdraw = (record: object) => waiting.delete(record);

/** Approves all that waits, for who does not want to wait. */
onAnyone('POST demo/approve', () => {
  for (const decide of waiting.values()) decide();
});
