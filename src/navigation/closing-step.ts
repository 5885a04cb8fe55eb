import { inject } from '@angular/core';
import { Observable } from 'rxjs';
import { Outcome } from '@/kit/replies';
import { accepted } from '@/providers/accepted';
import { Dialogs } from '@/providers/dialogs';
import { ToastMessageService } from '@/providers/toast-message-service';
import { PageStack } from './page-stack';

interface ClosingStep<T> {
  /** What the person is asked first, if anything, and the title of that question. */
  question?: string;
  title?: string | null;
  request: Observable<Outcome<T>>;
  /** The text of the toast after a success, if there is one. It may depend on the reply. */
  done?: string | ((answer?: T) => string);
}

/** For the last step of the work on a page: asks, sends a request, shows that it succeeded, and closes the page. */
export function closingStep() {
  const dialogs = inject(Dialogs);
  const stack = inject(PageStack);
  const toasts = inject(ToastMessageService);
  const whenAccepted = accepted();

  return async <T>({ question, title, request, done }: ClosingStep<T>) => {
    if (question && !(await dialogs.confirm(question, { title }))) return;
    request.pipe(whenAccepted).subscribe((answer) => {
      if (done) toasts.showInfoString(typeof done === 'string' ? done : done(answer));
      void stack.pop();
    });
  };
}
