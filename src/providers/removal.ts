import { inject } from '@angular/core';
import { Observable } from 'rxjs';
import { ReplyEnvelope } from '@/kit/replies';
import { accepted } from './accepted';
import { Dialogs } from './dialogs';
import { ToastMessageService } from './toast-message-service';

/** The reply to a deletion that counts what it left: only the number 0 says that the record is gone. */
export const allGone = (reply: ReplyEnvelope<number>) => ({ ...reply, object: reply.object === 0 });

/**
 * Has a record deleted once the person, who reads its name, has said so; tells how it went, and calls back when the
 * record is gone. A success may still carry a false: then the server has kept it.
 */
export function removal(request: (id: string) => Observable<ReplyEnvelope>, gone: () => unknown) {
  const dialogs = inject(Dialogs);
  const toasts = inject(ToastMessageService);
  const whenAccepted = accepted();

  return async (id: string, title: string | null | undefined) => {
    if (!(await dialogs.confirm('确定删除当前信息吗', { title }))) return;
    request(id)
      .pipe(whenAccepted)
      .subscribe((isGone) => {
        toasts.showInfoString(isGone === false ? '删除失败' : '删除成功');
        if (isGone !== false) gone();
      });
  };
}
