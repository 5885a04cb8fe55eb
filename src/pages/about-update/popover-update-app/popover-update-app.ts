/*
 * Shows the description of the release held by AppUpdateService and sends the person to a place to
 * install it. The service's updateObj is the only input, as the modal gets no parameters for it.
 * On iOS the release's own url is opened; elsewhere a market link is tried first, with that url as
 * the fallback.
 */
import { Component, inject } from '@angular/core';
import { ModalRef } from '@/navigation/modal-ref';
import { AppLauncher } from '@/platform/app-launcher';
import { Device } from '@/platform/device';
import { WebBrowser } from '@/platform/web-browser';
import { AppUpdateService } from '@/providers/app-update-service';
import settings from '@/settings.json';
import { Icon } from '@/widgets/icon/icon';
import { Popup } from '@/widgets/popup/popup';
import { ServerHtml } from '@/widgets/server-html/server-html';

/** Offers the newer release. When that is a forced one, the prompt cannot be closed. */
@Component({
  selector: 'page-popover-update-app',
  imports: [Icon, Popup, ServerHtml],
  template: `
    <app-popup (closed)="close()">
      <img src="assets/global/icon.svg" alt="" />
      <h1>版本更新</h1>
      <ul [serverHtml]="release().description"></ul>
      <button class="button primary wide" (click)="update()">立即更新</button>
      @if (!isForced) {
        <button class="close" aria-label="关闭" (click)="close()"><app-icon name="icon-close" /></button>
      }
    </app-popup>
  `,
  styleUrl: './popover-update-app.scss',
})
export class PopoverUpdateAppPage {
  readonly modal = inject<ModalRef>(ModalRef);
  private readonly launcher = inject(AppLauncher);
  private readonly browser = inject(WebBrowser);
  private readonly device = inject(Device);
  protected readonly release = inject(AppUpdateService).updateObj;
  /**
   * Worked out once, on creation, so updateObj must hold the release before the modal opens.
   * Number makes '2' and 2 count alike; a missing flag becomes NaN and leaves the prompt closable.
   */
  protected readonly isForced = Number(this.release().updateFlag) === 2;

  protected close() {
    // Hiding the button is not enough, because the popup's own closed event arrives here too.
    if (!this.isForced) this.modal.close();
  }

  protected async update() {
    if (!this.launcher.isAvailable) return;
    // Shared by the iOS path and the catch below, which runs when the market link cannot be
    // started.
    const download = () => this.browser.open(this.release().url ?? '', { store: true });
    if (this.device.isIos) download();
    else
      await this.launcher
        .start(`market://details?id=${settings.packageId}`, 'com.tencent.android.qqdownloader')
        .catch(download);
  }
}
