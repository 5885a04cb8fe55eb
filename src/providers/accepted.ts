import { inject } from '@angular/core';
import { Observable, filter, tap } from 'rxjs';
import { Outcome, ReplyEnvelope, successful } from '@/kit/replies';
import { DialogOptions, Dialogs } from './dialogs';

/**
 * For a look-up that somebody waits for, such as the check of a password: emits the `object` of a successful reply, and
 * shows an alert with the reason after any other.
 */
export function answered(box?: DialogOptions) {
  const dialogs = inject(Dialogs);
  return <T>(replies: Observable<ReplyEnvelope<T>>) =>
    replies.pipe(
      tap(({ status, message }) => status === 0 || void dialogs.alert(message, box)),
      successful(),
    );
}

/** The same where the next step needs the `object`: a reply without it is a failure, too. */
export function found(box?: DialogOptions) {
  const dialogs = inject(Dialogs);
  const whenAnswered = answered(box);
  return <T>(replies: Observable<ReplyEnvelope<T>>) =>
    replies.pipe(
      whenAnswered,
      tap((object) => object == null && void dialogs.alert(null, box)),
      filter((object) => object != null),
    );
}

/** `answered()` for calls that change something, such as a save, a deletion or an order. It takes no others. */
export const accepted: (
  box?: DialogOptions,
) => <T>(outcomes: Observable<Outcome<T>>) => Observable<T | undefined> = answered;

/** `found()` for the same calls, such as an order that is then to be paid. */
export const delivered: (
  box?: DialogOptions,
) => <T>(outcomes: Observable<Outcome<T>>) => Observable<NonNullable<T>> = found;
