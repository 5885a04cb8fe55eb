import { inject } from '@angular/core';
import { Observable, defer, filter, map, tap } from 'rxjs';
import { LookUp, Outcome, Reply } from '@/kit/replies';
import { AppEvents } from './app-events';
import { DialogOptions, Dialogs } from './dialogs';

/** Emits the `object` of a successful reply, and shows an alert with the reason after any other. */
function told(box?: DialogOptions) {
  const dialogs = inject(Dialogs);
  return <T>(replies: Observable<Reply<T>>) =>
    replies.pipe(
      tap(({ status, message }) => status === 0 || void dialogs.alert(message, box)),
      filter((reply) => reply.status === 0),
      map(({ object }) => object),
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
  const whenTold = told(box);
  return <T>(outcomes: Observable<Outcome<T>>) =>
    defer(() => {
      let isAccepted = false;
      return outcomes.pipe(
        whenTold,
        tap({ next: () => (isAccepted = true), complete: () => isAccepted || changeFailed.next() }),
      );
    });
}
