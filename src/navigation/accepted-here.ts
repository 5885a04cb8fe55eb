import { inject } from '@angular/core';
import { Observable, defer, tap } from 'rxjs';
import { ReplyEnvelope } from '@/kit/replies';
import { accepted } from '@/providers/accepted';
import { PageStack } from './page-stack';

/**
 * `accepted()` for what is done to a record on the page that shows it. When it comes to nothing the page is entered
 * again, and shows what has become of the record: it may have been done without an answer.
 */
export function acceptedHere() {
  const stack = inject(PageStack);
  const whenAccepted = accepted();
  return <T>(replies: Observable<ReplyEnvelope<T>>) =>
    defer(() => {
      let isAccepted = false;
      return replies.pipe(
        whenAccepted,
        tap({ next: () => (isAccepted = true), complete: () => isAccepted || stack.enter() }),
      );
    });
}
