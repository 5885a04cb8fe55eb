import { inject } from '@angular/core';
import { Observable, defer, tap } from 'rxjs';
import { Outcome } from '@/kit/replies';
import { accepted } from '@/providers/accepted';
import { PageStack } from './page-stack';

/**
 * `accepted()` for a call that changes the record on the page. Unless it succeeds the page loads again: the server may
 * have changed the record without answering.
 */
export function acceptedHere() {
  const stack = inject(PageStack);
  const whenAccepted = accepted();
  return <T>(replies: Observable<Outcome<T>>) =>
    defer(() => {
      let isAccepted = false;
      return replies.pipe(
        whenAccepted,
        tap({ next: () => (isAccepted = true), complete: () => isAccepted || stack.enter() }),
      );
    });
}
