import { Observable, concat, exhaustMap, first, interval } from 'rxjs';
import { silent, untold } from './replies';

/** Repeats a call every half minute until it succeeds, as for a form's options. Only the first failure is shown. */
export const untilItComes = <T>(ask: (options: typeof silent) => Observable<T>) =>
  concat(ask(silent), interval(30_000).pipe(exhaustMap(() => ask({ ...silent, ...untold })))).pipe(first());
