import { inject } from '@angular/core';
import { Observable, filter, tap } from 'rxjs';
import { ReplyEnvelope, successful } from '@/kit/replies';
import { DialogOptions, Dialogs } from './dialogs';
import { unknownOutcome } from './server-calls';

/**
 * For every call that changes something, such as a save, a deletion or an order: emits the `object` of a successful
 * reply, and shows an alert with the reason after any other.
 */
export function accepted(box?: DialogOptions) {
  const dialogs = inject(Dialogs);
  return <T>(replies: Observable<ReplyEnvelope<T>>) =>
    replies.pipe(
      tap(({ status, message, object }) => {
        if (status === 0) return;
        // Some calls give their reason where a success carries its content.
        const reason = message || (typeof object === 'string' ? object : null);
        void dialogs.alert(reason || (isNaN(status) ? unknownOutcome : null), box);
      }),
      successful(),
    );
}

/** The same where the next step needs the `object`, such as an order to pay: a reply without it is a failure, too. */
export function delivered(box?: DialogOptions) {
  const dialogs = inject(Dialogs);
  const whenAccepted = accepted(box);
  return <T>(replies: Observable<ReplyEnvelope<T>>) =>
    replies.pipe(
      whenAccepted,
      tap((object) => object === undefined && void dialogs.alert(null, box)),
      filter((object) => object !== undefined),
    );
}
