import { inject } from '@angular/core';
import { Observable, filter, tap } from 'rxjs';
import { ReplyEnvelope, successful } from '@/kit/replies';
import { DialogOptions, Dialogs } from './dialogs';

/** Said of what was sent and not answered: whoever sent it once more might have it done twice. */
const unknownOutcome = '没有收到处理结果，请先查看是否已经成功，再决定是否重新操作';

/**
 * For whatever somebody has a server do, be it a save, a deletion or an order: passes on what a success carries, and
 * tells the person why anything else is none.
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

/** The same where nobody can go on without what a success carries, such as an order that is to be paid. */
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
