import { Injectable } from '@angular/core';
import { Subject } from 'rxjs';

/** What any page may tell the whole app. */
@Injectable({ providedIn: 'root' })
export class AppEvents {
  /** Back to sign-in: everything on screen goes. */
  readonly root = new Subject<void>();
  /** The kind of user may have changed: build the tabs anew from the stored record. */
  readonly setTabs = new Subject<void>();
  /** The next expired session may lead to sign-in again. */
  readonly canToLogin = new Subject<void>();
  /** Something could not be changed, or nobody knows whether it was: the page on screen loads again. */
  readonly changeFailed = new Subject<void>();
}
