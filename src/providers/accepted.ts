import { inject } from '@angular/core';
import { Observable, tap } from 'rxjs';
import { ReplyEnvelope, successful } from '@/kit/replies';
import { Dialogs } from './dialogs';

/** For what people send: passes on what a success carries, and tells them why anything else is none. */
export function accepted() {
  const dialogs = inject(Dialogs);
  return <T>(replies: Observable<ReplyEnvelope<T>>) =>
    replies.pipe(
      tap(({ status, message }) => {
        if (status !== 0) void dialogs.alert(message);
      }),
      successful(),
    );
}
