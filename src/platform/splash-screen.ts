/*
 * Hides the shell's splash screen on a phone and does nothing in a browser.
 */
import { Injectable, inject } from '@angular/core';
import { Device } from './device';

@Injectable({ providedIn: 'root' })
export class SplashScreen {
  private readonly device = inject(Device);

  hide() {
    if (this.device.isNative)
      void import('@capacitor/splash-screen').then(({ SplashScreen }) => SplashScreen.hide());
  }
}
