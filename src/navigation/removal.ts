import { inject } from '@angular/core';
import { Observable } from 'rxjs';
import { Outcome } from '@/kit/replies';
import { accepted } from '@/providers/accepted';
import { Dialogs } from '@/providers/dialogs';
import { ToastMessageService } from '@/providers/toast-message-service';

/**
 * Asks before a record is deleted, shows the outcome, and calls `gone` after a success. Some servers answer with
 * status 0 and false when they have kept the record.
 */
export function removal(request: (id: string) => Observable<Outcome>, gone: () => unknown) {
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
