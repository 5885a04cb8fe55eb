import { inject } from '@angular/core';
import { Observable } from 'rxjs';
import { ReplyEnvelope } from '@/kit/replies';
import { Dialogs } from '@/providers/dialogs';
import { ToastMessageService } from '@/providers/toast-message-service';
import { acceptedHere } from './accepted-here';

/**
 * Has a record deleted once the person, who reads its name, has said so; tells how it went, and calls back when the
 * record is gone. A success may still carry a false: then the server has kept it.
 */
export function removal(request: (id: string) => Observable<ReplyEnvelope>, gone: () => unknown) {
  const dialogs = inject(Dialogs);
  const toasts = inject(ToastMessageService);
  const whenAccepted = acceptedHere();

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
