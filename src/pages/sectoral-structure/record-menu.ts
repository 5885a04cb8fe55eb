import { inject } from '@angular/core';
import { Observable } from 'rxjs';
import { ReplyEnvelope } from '@/kit/replies';
import { PageStack } from '@/navigation/page-stack';
import { accepted } from '@/providers/accepted';
import { Dialogs } from '@/providers/dialogs';
import { ToastMessageService } from '@/providers/toast-message-service';
import { MenuItem } from '@/widgets/more-menu/more-menu';

interface RecordMenu<Reply> {
  edit: () => unknown;
  remove: () => Observable<ReplyEnvelope<Reply>>;
  /** What is told once the record is gone. */
  removed?: (reply?: Reply) => string;
}

/** What can be done with a record that a page shows: it can be changed, and after a question removed. */
export function recordMenu<Reply>({
  edit,
  remove,
  removed = () => '删除成功',
}: RecordMenu<Reply>): MenuItem[] {
  const whenAccepted = accepted();
  const dialogs = inject(Dialogs);
  const toasts = inject(ToastMessageService);
  const stack = inject(PageStack);
  const askAndRemove = async () => {
    if (!(await dialogs.confirm('确定删除当前信息吗', { title: '' }))) return;
    remove()
      .pipe(whenAccepted)
      .subscribe((reply) => {
        toasts.showInfoString(removed(reply));
        void stack.pop();
      });
  };
  return [
    { label: '编辑', act: edit },
    { label: '删除', act: askAndRemove },
  ];
}
