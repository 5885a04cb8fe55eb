import { Injectable, inject } from '@angular/core';
import { Capacitor, registerPlugin } from '@capacitor/core';
import { SysConfigs } from '@/kit/sys-configs';
import { Device } from './device';

interface IntentPlugin {
  startActivity(intent: {
    package: string;
    uri: string;
    action: string;
    category: string;
    type: string;
    flags: string[];
  }): Promise<void>;
}

/** Starts other apps. */
@Injectable({ providedIn: 'root' })
export class AppLauncher {
  private readonly device = inject(Device);
  private readonly root = inject(SysConfigs).SERVER_HOST;
  private readonly intents = registerPlugin<IntentPlugin>('Intent');

  // Loaded before the tap: Safari opens no window if a file has to be loaded between the tap and the window.
  private readonly standIn = this.device.isNative ? undefined : import('./stand-ins/other-app');

  /** Whether this shell can start other apps at all. */
  readonly isAvailable = !this.device.isNative || Capacitor.isPluginAvailable('AppLauncher');

  /**
   * Starts the app that the scheme of a link belongs to; fails when it is not installed. On Android an intent with the
   * package's name, where the shell can send one, keeps other apps from taking the link.
   */
  async start(link: string, androidPackage: string) {
    if (this.standIn) return (await this.standIn).startApp(link, this.root);
    if (Capacitor.isPluginAvailable('Intent'))
      return this.intents.startActivity({
        package: androidPackage,
        uri: link,
        action: 'ACTION_VIEW',
        category: 'CATEGORY_DEFAULT',
        type: 'text/css',
        flags: ['FLAG_ACTIVITY_CLEAR_TOP', 'FLAG_ACTIVITY_CLEAR_TASK'],
      });
    const { AppLauncher } = await import('@capacitor/app-launcher');
    const { completed } = await AppLauncher.openUrl({ url: link });
    if (!completed) throw new Error(`No app opens ${link}`);
  }
}
