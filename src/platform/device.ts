import { Injectable } from '@angular/core';
import { Capacitor } from '@capacitor/core';
import { filter, fromEvent, map } from 'rxjs';

/** The phone, or the browser that stands in for it. */
@Injectable({ providedIn: 'root' })
export class Device {
  readonly isNative = Capacitor.isNativePlatform();
  readonly isIos = Capacitor.getPlatform() === 'ios' || /iPhone|iPad/.test(navigator.userAgent);

  /** The app comes back to the foreground. */
  readonly resumed = fromEvent(document, 'visibilitychange').pipe(
    filter(() => document.visibilityState === 'visible'),
    map(() => undefined),
  );

  /** Calls `open` for each link of the app's own scheme, also for the one that started the app. */
  async listenForLinks(open: (link: string) => void) {
    if (!this.isNative) return;
    const { App } = await import('@capacitor/app');
    await App.addListener('appUrlOpen', ({ url }) => open(url));
  }

  async exit() {
    if (this.isNative) await (await import('@capacitor/app')).App.exitApp();
    else location.replace('about:blank');
  }
}
