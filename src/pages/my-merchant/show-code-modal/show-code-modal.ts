import { Component, inject, input, signal } from '@angular/core';
import { SysConfigs } from '@/kit/sys-configs';
import { ModalRef } from '@/navigation/modal-ref';
import { FileAddressPipe } from '@/pipes/file-address';
import { PhotoLibrary } from '@/platform/photo-library';
import { LoadingOverlay } from '@/providers/loading-overlay';
import { ToastMessageService } from '@/providers/toast-message-service';
import { Popup } from '@/widgets/popup/popup';

const savingTime = 2000;

/** Shows a picture, such as a QR code, and can save it in the phone's album. */
@Component({
  selector: 'page-show-code-modal',
  imports: [FileAddressPipe, Popup],
  template: `
    <app-popup (closed)="modal.close()">
      @if (url(); as url) {
        <img [src]="url | fileAddress" alt="二维码" />
        @if (isSave() !== false) {
          <button class="button primary wide" [disabled]="isSaved()" (click)="save(url)">保存到相册</button>
        }
      } @else {
        <p>暂无二维码，请稍后重试</p>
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

    p {
      padding: 40px 0;
      color: var(--text-soft);
      text-align: center;
    }
  `,
})
export class ShowCodeModalPage {
  /** A web address or a data URL. */
  readonly url = input('');
  /** False where the picture cannot be saved. */
  readonly isSave = input<boolean>();
  readonly modal = inject<ModalRef>(ModalRef);
  private readonly photos = inject(PhotoLibrary);
  private readonly addresses = inject(SysConfigs);
  private readonly overlay = inject(LoadingOverlay);
  private readonly toasts = inject(ToastMessageService);
  /** Whether the picture has been saved: the page stays for a moment, and must not save it again. */
  protected readonly isSaved = signal(false);

  /** Closes after `savingTime` unless saving has failed by then. A slow download goes on without the page. */
  protected async save(url: string) {
    const uncover = this.overlay.cover('下载中,请稍候...');
    const closing = setTimeout(() => {
      uncover();
      this.modal.close();
    }, savingTime);
    const failure = await this.photos.save(this.addresses.fileAddress(url));
    this.isSaved.set(!failure);
    uncover();
    this.toasts.showInfoString(failure ?? '保存成功');
    if (failure) clearTimeout(closing);
  }
}
