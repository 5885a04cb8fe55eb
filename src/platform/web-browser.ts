import { Injectable, inject } from '@angular/core';
import { Device } from './device';

export const isWebAddress = (address: string) => /^https?:\/\//i.test(address);
const isStoreAddress = (address: string) => /^(market|itms-appss?):\/\//i.test(address);

/**
 * Opens addresses that come from outside the app: from a server, a code or a message. Anything but a web address is
 * not opened, and the call returns false.
 */
@Injectable({ providedIn: 'root' })
export class WebBrowser {
  private readonly device = inject(Device);

  /** Opens the phone's own browser; `store` also allows addresses of the phone's app store. */
  open(address: string, { store = false } = {}) {
    if (!isWebAddress(address) && !(store && isStoreAddress(address))) return false;
    if (this.device.isNative)
      void import('@capacitor/app-launcher').then(({ AppLauncher }) => AppLauncher.openUrl({ url: address }));
    else this.openTab(address);
    return true;
  }

  /** Opens a browser window above the app; closing it leads back to the app. */
  openInApp(address: string) {
    if (!isWebAddress(address)) return false;
    if (this.device.isNative)
      void import('@capacitor/browser').then(({ Browser }) =>
        Browser.open({ url: address, toolbarColor: '#ff6003' }),
      );
    else this.openTab(address);
    return true;
  }

  private openTab(address: string) {
    window.open(address, '_blank', 'noopener');
  }
}
