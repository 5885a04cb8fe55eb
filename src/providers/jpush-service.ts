import { Injectable, inject } from '@angular/core';
import { defer, retry } from 'rxjs';
import { Push } from '@/platform/push';

/** Push notices: binds the signed-in user to this phone, and emits taps on notices. */
@Injectable({ providedIn: 'root' })
export class JpushService {
  private readonly push = inject(Push);

  async init() {
    try {
      await this.push.init();
      this.getRegistrationID();
    } catch (error) {
      this.log('初始化:', error);
    }
  }

  /** Makes the push component register this phone; the id itself is of no use to the app. */
  getRegistrationID() {
    defer(() => this.push.getRegistrationID())
      .pipe(retry({ count: 5, delay: 3000 }))
      .subscribe({ error: () => undefined });
  }

  setAlia(alias: string) {
    this.report('别名', this.push.setAlias({ sequence: Date.now(), alias }));
  }

  deleteAlias() {
    this.report('删除别名', this.push.deleteAlias({ sequence: Date.now() }));
  }

  /** One event for each tap on a notice of this app. */
  openNotification() {
    return this.push.taps;
  }

  private report(what: string, call: Promise<unknown>) {
    call.then(
      (result) => this.log(`${what}success:`, result),
      (error: unknown) => this.log(`${what}:`, error),
    );
  }

  private log(what: string, detail: unknown) {
    console.info(what + JSON.stringify(detail));
  }
}
