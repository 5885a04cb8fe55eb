import { Component, inject, input } from '@angular/core';
import { SysConfigs } from '@/kit/sys-configs';
import { ModalRef } from '@/navigation/modal-ref';
import { FileAddressPipe } from '@/pipes/file-address';
import { PhotoLibrary } from '@/platform/photo-library';
import { LoadingOverlay } from '@/providers/loading-overlay';
import { ToastMessageService } from '@/providers/toast-message-service';
import { Popup } from '@/widgets/popup/popup';

const savingTime = 2000;

/** Shows a picture, such as a code to be scanned, and may let the person keep it. */
@Component({
  selector: 'page-show-code-modal',
  imports: [FileAddressPipe, Popup],
  template: `
    <app-popup (closed)="modal.close()">
      @if (url(); as url) {
        <img [src]="url | fileAddress" alt="二维码" />
      }
      @if (isSave() !== false) {
        <button class="button primary wide" (click)="save()">保存到相册</button>
      }
    </app-popup>
  `,
  styles: `
    img {
      display: block;
      width: 100%;
      min-height: 200px;
      object-fit: contain;
    }

    button {
      margin-top: var(--edge);
    }
  `,
})
export class ShowCodeModalPage {
  /** A web address or a data URL. */
  readonly url = input('');
  /** False where the picture is only to be seen. */
  readonly isSave = input<boolean>();
  readonly modal = inject<ModalRef>(ModalRef);
  private readonly photos = inject(PhotoLibrary);
  private readonly addresses = inject(SysConfigs);
  private readonly overlay = inject(LoadingOverlay);
  private readonly toasts = inject(ToastMessageService);

  /** Closes after a moment whether or not the phone is done by then: it goes on by itself. */
  protected async save() {
    if (!(await this.photos.requestPermission())) return;
    const uncover = this.overlay.cover('下载中,请稍候...');
    setTimeout(() => {
      uncover();
      this.modal.close();
    }, savingTime);
    await this.photos.save(this.addresses.fileAddress(this.url())).then(
      () => this.toasts.showInfoString('保存成功'),
      () => undefined,
    );
  }
}
