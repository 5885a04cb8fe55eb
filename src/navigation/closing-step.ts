import { inject } from '@angular/core';
import { Observable } from 'rxjs';
import { ReplyEnvelope } from '@/kit/replies';
import { accepted } from '@/providers/accepted';
import { Dialogs } from '@/providers/dialogs';
import { ToastMessageService } from '@/providers/toast-message-service';
import { PageStack } from './page-stack';

interface ClosingStep {
  /** What the person is asked first, if anything, and what stands above the question. */
  question?: string;
  title?: string;
  request: Observable<ReplyEnvelope>;
  /** What is told then, if anything. */
  done?: string;
}

/** For what ends the work on a page: once it is done the page closes. */
export function closingStep() {
  const dialogs = inject(Dialogs);
  const stack = inject(PageStack);
  const toasts = inject(ToastMessageService);
  const whenAccepted = accepted();

  return async ({ question, title, request, done }: ClosingStep) => {
    if (question && !(await dialogs.confirm(question, { title }))) return;
    request.pipe(whenAccepted).subscribe(() => {
      if (done) toasts.showInfoString(done);
      void stack.pop();
    });
  };
}
