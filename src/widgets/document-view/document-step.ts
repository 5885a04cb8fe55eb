import { inject } from '@angular/core';
import { Observable } from 'rxjs';
import { ReplyEnvelope, successful } from '@/kit/replies';
import { PageStack } from '@/navigation/page-stack';
import { Dialogs } from '@/providers/dialogs';
import { ToastMessageService } from '@/providers/toast-message-service';

interface DocumentStep {
  question: string;
  request: Observable<ReplyEnvelope>;
  /** What is told then. */
  done: string;
}

/** For what brings a document further: the person is asked first, and once it is done the page closes. */
export function documentStep() {
  const dialogs = inject(Dialogs);
  const stack = inject(PageStack);
  const toasts = inject(ToastMessageService);

  return async ({ question, request, done }: DocumentStep) => {
    if (!(await dialogs.confirm(question, { title: '' }))) return;
    request.pipe(successful()).subscribe(() => {
      toasts.showInfoString(done);
      void stack.pop();
    });
  };
}
