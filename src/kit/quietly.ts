import { Observable } from 'rxjs';

let quiet = false;

/** Whether a call that begins at this moment leaves the app uncovered. */
export const isQuiet = () => quiet;

/** Lets the calls that begin with these leave the app uncovered, whoever writes them: `calls.pipe(quietly)`. */
export const quietly = <T>(calls: Observable<T>) =>
  new Observable<T>((subscriber) => {
    const before = quiet;
    quiet = true;
    try {
      return calls.subscribe(subscriber);
    } finally {
      quiet = before;
    }
  });
