import { Injectable, inject } from '@angular/core';
import { Device } from './device';

/**
 * Web views before 140 cannot tell a page how high the bar is. A phone with such a one keeps the app below the bar,
 * which is always light there.
 */
const standsApart = Number(/Chrome\/(\d+)/.exec(navigator.userAgent)?.[1] ?? Infinity) < 140;

/** The bar with the phone's clock and battery. In a browser, which has none, the calls do nothing. */
@Injectable({ providedIn: 'root' })
export class StatusBar {
  // Loaded once, so that the calls reach the phone in the order in which they were made.
  private readonly plugin = inject(Device).isNative ? import('@capacitor/status-bar') : undefined;

  /** Dark text, or light text for a page with a dark top. */
  style(style: 'default' | 'light') {
    this.use(({ StatusBar, Style }) =>
      StatusBar.setStyle({ style: style === 'light' && !standsApart ? Style.Dark : Style.Light }),
    );
  }

  /** Whether the app extends behind the bar. */
  overlay(overlay: boolean) {
    this.use(({ StatusBar }) => StatusBar.setOverlaysWebView({ overlay }));
  }

  private use(call: (plugin: typeof import('@capacitor/status-bar')) => Promise<void>) {
    // Some phones do not know every call; the page must not suffer from that.
    this.plugin?.then(call).catch(() => undefined);
  }
}
