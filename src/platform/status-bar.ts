import { Injectable, inject } from '@angular/core';
import { Device } from './device';

/** The bar with the phone's clock and battery. A browser has none, so there nothing happens. */
@Injectable({ providedIn: 'root' })
export class StatusBar {
  private readonly device = inject(Device);

  /** Dark text, or light text on a page with a dark top: that page changes it back when it leaves. */
  style(style: 'default' | 'light') {
    this.use(({ StatusBar, Style }) =>
      StatusBar.setStyle({ style: style === 'light' ? Style.Dark : Style.Light }),
    );
  }

  /** Whether the app reaches up behind the bar. */
  overlay(overlay: boolean) {
    this.use(({ StatusBar }) => StatusBar.setOverlaysWebView({ overlay }));
  }

  color(color: string) {
    this.use(({ StatusBar }) => StatusBar.setBackgroundColor({ color }));
  }

  private use(call: (plugin: typeof import('@capacitor/status-bar')) => Promise<void>) {
    // Some phones do not know every call; the page must not suffer from that.
    if (this.device.isNative) void import('@capacitor/status-bar').then(call).catch(() => undefined);
  }
}
