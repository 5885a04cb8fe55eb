/*
 * Asks for confirmation, and after a yes clears the user, sends the root event and deletes the
 * push alias, in that order.
 */
import { Injectable, inject } from '@angular/core';
import { AppConfigService } from './app-config-service';
import { AppEvents } from './app-events';
import { Dialogs } from './dialogs';
import { JpushService } from './jpush-service';

/** Signs the person out, after a question. */
@Injectable({ providedIn: 'root' })
export class SignOut {
  private readonly appConfig = inject(AppConfigService);
  private readonly push = inject(JpushService);
  private readonly events = inject(AppEvents);
  private readonly dialogs = inject(Dialogs);

  async ask() {
    if (!(await this.dialogs.confirm('确定要退出账号吗？'))) return;
    this.appConfig.clearUser();
    // Sent after `clearUser` was called, so that a listener reacting at once does not run ahead of
    // it.
    this.events.root.next();
    this.push.deleteAlias();
  }
}
