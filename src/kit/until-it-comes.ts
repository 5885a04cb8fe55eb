import { Observable, concat, defer, first, ignoreElements, repeat, timer } from 'rxjs';
import { silent, untold } from './replies';

/**
 * Asks for something that people wait for, such as what there is to choose from, and again every half minute until it
 * comes. They hear of the first failure only.
 */
export const untilItComes = <T>(ask: (options: typeof silent) => Observable<T>) => {
  const pause = timer(30_000).pipe(ignoreElements());
  const askAgain = concat(
    pause,
    defer(() => ask({ ...silent, ...untold })),
  ).pipe(repeat());
  return concat(ask(silent), askAgain).pipe(first());
};
