import { inject } from '@angular/core';
import { Observable } from 'rxjs';
import { Dialogs } from './dialogs';
import { ToastMessageService } from './toast-message-service';

/**
 * Has a record deleted once the person has said so, tells how it went, and calls back when the record is gone. It is
 * given the request, which answers whether it is.
 */
export function removal(request: (id: string) => Observable<boolean>, gone: () => unknown) {
  const dialogs = inject(Dialogs);
  const toasts = inject(ToastMessageService);

  return async (id: string) => {
    if (!(await dialogs.confirm('确定删除当前信息吗', { title: '' }))) return;
    request(id).subscribe((isGone) => {
      toasts.showInfoString(isGone ? '删除成功' : '删除失败');
      if (isGone) gone();
    });
  };
}
