import { inject } from '@angular/core';
import { Observable, defer, tap } from 'rxjs';
import { LookUp, Outcome, Reply, successful } from '@/kit/replies';
import { AppEvents } from './app-events';
import { DialogOptions, Dialogs } from './dialogs';
import { unknownOutcome } from './server-calls';

/** Emits the `object` of a successful reply, and shows an alert after any other: the server's reason, if it gave one. */
function told(box?: DialogOptions, withoutStatus: string | null = null) {
  const dialogs = inject(Dialogs);
  return <T>(replies: Observable<Reply<T>>) =>
    replies.pipe(
      tap(({ status, message }) => {
        if (status !== 0) void dialogs.alert(message || (status === undefined ? withoutStatus : null), box);
      }),
      successful,
    );
}

/** For look-ups that somebody waits for, such as the check of a password. */
export const answered: (box?: DialogOptions) => <T>(replies: Observable<LookUp<T>>) => Observable<T> = told;

/**
 * For calls that change something, such as a save, a deletion or an order. After a failure the page on screen loads
 * again: the server may have made the change without answering, or somebody else may have changed the record.
 */
export function accepted(box?: DialogOptions) {
  const { changeFailed } = inject(AppEvents);
  const whenTold = told(box, unknownOutcome);
  return <T>(outcomes: Observable<Outcome<T>>) =>
    defer(() => {
      let isAccepted = false;
      return outcomes.pipe(
        whenTold,
        tap({ next: () => (isAccepted = true), complete: () => isAccepted || changeFailed.next() }),
      );
    });
}
