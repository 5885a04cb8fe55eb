import { Injectable } from '@angular/core';
import { Subject } from 'rxjs';

/** Events that any page may send to the whole app. */
@Injectable({ providedIn: 'root' })
export class AppEvents {
  /** Replaces everything on screen with the sign-in page. */
  readonly root = new Subject<void>();
  /** Rebuilds the tabs, since the kind of user may have changed. */
  readonly setTabs = new Subject<void>();
  /** Lets the next expired session open the sign-in page again. */
  readonly canToLogin = new Subject<void>();
  /** Something could not be changed, or nobody knows whether it was: the page on screen loads again. */
  readonly changeFailed = new Subject<void>();
}
