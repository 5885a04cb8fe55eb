import { Observable, concat, exhaustMap, first, interval } from 'rxjs';
import { silent, untold } from './replies';

/**
 * Asks for something that people wait for, such as what there is to choose from, and again every half minute until it
 * comes. They hear of the first failure only.
 */
export const untilItComes = <T>(ask: (options: typeof silent) => Observable<T>) =>
  concat(ask(silent), interval(30_000).pipe(exhaustMap(() => ask({ ...silent, ...untold })))).pipe(first());
