import { inject } from '@angular/core';
import { Observable } from 'rxjs';
import { ReplyEnvelope, successful } from '@/kit/replies';
import { PageStack } from '@/navigation/page-stack';
import { Dialogs } from '@/providers/dialogs';
import { ToastMessageService } from '@/providers/toast-message-service';

interface DocumentStep {
  /** What the person is asked first, if anything, and what stands above the question. */
  question?: string;
  title?: string;
  request: Observable<ReplyEnvelope>;
  /** What is told then, if anything. */
  done?: string;
}

/** For what brings a document further, or to its end: once it is done the page closes. */
export function documentStep() {
  const dialogs = inject(Dialogs);
  const stack = inject(PageStack);
  const toasts = inject(ToastMessageService);

  return async ({ question, title, request, done }: DocumentStep) => {
    if (question && !(await dialogs.confirm(question, { title }))) return;
    request.pipe(successful()).subscribe(() => {
      if (done) toasts.showInfoString(done);
      void stack.pop();
    });
  };
}
