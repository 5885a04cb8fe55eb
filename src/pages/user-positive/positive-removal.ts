import { inject } from '@angular/core';
import { Dialogs } from '@/providers/dialogs';
import { PositiveManageService } from '@/providers/positive-manage-service';
import { ToastMessageService } from '@/providers/toast-message-service';

/** Has a confirmation deleted once the person has said so, and calls back when it is gone. */
export function positiveRemoval(gone: () => unknown) {
  const service = inject(PositiveManageService);
  const dialogs = inject(Dialogs);
  const toasts = inject(ToastMessageService);

  return async (id: string) => {
    if (!(await dialogs.confirm('确定删除当前信息吗', { title: '' }))) return;
    service.delPositive(id).subscribe((isGone) => {
      toasts.showInfoString(isGone ? '删除成功' : '删除失败');
      if (isGone) gone();
    });
  };
}
