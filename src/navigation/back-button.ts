import { Injectable, inject } from '@angular/core';
import type { BackButtonEvent, HTMLIonOverlayElement } from '@ionic/core';
import { Device } from '@/platform/device';
import { LoadingOverlay } from '@/providers/loading-overlay';
import { Navigation } from './navigation';

/** What may lie over a page: the framework's overlays, and the backdrop of the app's own, which a tap closes. */
const overlays = 'ion-alert, ion-action-sheet, ion-modal, ion-popover, .beside';

/** The phone's back button: it closes what is open, else goes back a page, and leaves the app at the last one. */
@Injectable({ providedIn: 'root' })
export class BackButton {
  private readonly device = inject(Device);
  private readonly navigation = inject(Navigation);
  private readonly loading = inject(LoadingOverlay);
  private armed = true;

  listen() {
    document.addEventListener('ionBackButton', (event) =>
      // Runs before the framework's own handler, which knows nothing of the pages on a modal's stack.
      (event as BackButtonEvent).detail.register(101, () => this.goBack()),
    );
    if (!this.device.isNative) void import('@/platform/stand-ins/back-button').then(({ listen }) => listen());
  }

  /** Keeps the present page open until the button is armed again. */
  disarm() {
    this.setArmed(false);
  }

  arm() {
    this.setArmed(true);
  }

  private setArmed(armed: boolean) {
    this.armed = armed;
    // An iPhone has no such button: there people swipe from the edge of the screen.
    this.navigation.active()?.allowSwipeBack(armed && this.device.isNative && this.device.isIos);
  }

  private async goBack() {
    if (this.loading.isCovering) return;
    const [top] = [...document.querySelectorAll<HTMLElement>(overlays)]
      .filter((element) => element.getClientRects().length)
      .slice(-1);
    if (top?.matches('.beside')) top.click();
    else if (top) await this.close(top as HTMLIonOverlayElement);
    else if (this.armed) await this.pop();
  }

  private async close(overlay: HTMLIonOverlayElement) {
    const stack = overlay.querySelector('ion-nav');
    if (await stack?.canGoBack()) await stack?.pop();
    else if (overlay.backdropDismiss) await overlay.dismiss(undefined, 'backdrop');
  }

  private async pop() {
    if (!(await this.navigation.active()?.pop())) await this.device.exit();
  }
}
