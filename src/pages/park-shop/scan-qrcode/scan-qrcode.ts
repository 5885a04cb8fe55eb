/*
 * Runs one scan for each time the page is entered and acts on the text. The scanner's text goes
 * through `readCode`, whose result decides the way on: an order is first checked with the server,
 * a web address opens in the app, and other text is shown as it is. Leaving the page ends both a
 * running scan and a pending check, through one shared subject.
 */
import { Component, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { Subject, defaultIfEmpty, takeUntil } from 'rxjs';
import { SysConfigs } from '@/kit/sys-configs';
import { PageStack } from '@/navigation/page-stack';
import { QrScanner } from '@/platform/qr-scanner';
import { WebBrowser } from '@/platform/web-browser';
import { answered } from '@/providers/accepted';
import { Icon } from '@/widgets/icon/icon';
import { PageHeader } from '@/widgets/page-header/page-header';
import { ParkShopService } from '../park-shop.service';
import { readCode } from './scanned-code';

/** Reads one code, closes, and opens what it leads to: an order to hand over, a web page or a text. */
@Component({
  selector: 'page-scan-qrcode',
  imports: [Icon, IonContent, PageHeader],
  template: `
    <ion-header pageTitle="扫描二维码" />
    <ion-content class="qrscanner" [scrollY]="false">
      @if (hasFailed()) {
        <p>
          {{
            scanner.isAvailable
              ? '未能读取二维码，请确认手机设置中已允许本应用使用相机'
              : '当前不可使用扫码功能'
          }}
        </p>
      } @else {
        <div class="qrscanner-area"><div class="through-line"></div></div>
        <div class="tools">
          <button aria-label="闪光灯" [attr.aria-pressed]="light()" (click)="toggleLight()">
            <app-icon name="icon-shanguang" />
          </button>
          <button aria-label="切换摄像头" [attr.aria-pressed]="frontCamera()" (click)="toggleCamera()">
            <app-icon name="icon-fanzhuan" />
          </button>
        </div>
      }
    </ion-content>
  `,
  styleUrl: './scan-qrcode.scss',
})
export class ScanQrcodePage {
  protected readonly scanner = inject(QrScanner);
  private readonly browser = inject(WebBrowser);
  private readonly shops = inject(ParkShopService);
  private readonly stack = inject(PageStack);
  private readonly whenAnswered = answered();
  /**
   * The address that order codes must start with, up to the question mark. It has to match the
   * endpoint that `scanOrderStatus` calls.
   */
  private readonly orderStatus = `${inject(SysConfigs).SERVER_ERP}appParkMallOrder/getOrderStatus`;
  /**
   * Emits when the page is left. It is not completed, so a later entry can use it again.
   */
  private readonly left = new Subject<void>();

  protected readonly light = signal(false);
  protected readonly frontCamera = signal(false);
  protected readonly hasFailed = signal(false);

  /**
   * A scan that ends without a result becomes an empty text, which `follow` treats as a failure
   * just like an error.
   */
  ionViewDidEnter() {
    this.scanner
      .read()
      .pipe(defaultIfEmpty(''), takeUntil(this.left))
      .subscribe({ next: (text) => this.follow(text), error: () => this.hasFailed.set(true) });
  }

  ionViewWillLeave() {
    this.left.next();
  }

  protected toggleLight() {
    // The signal changes first, so that the scanner and the button's pressed state get the same
    // new value.
    this.light.update((on) => !on);
    this.scanner.setLight(this.light());
  }

  protected toggleCamera() {
    this.frontCamera.update((front) => !front);
    this.scanner.useFrontCamera(this.frontCamera());
  }

  private follow(text: string) {
    if (!text) return this.hasFailed.set(true);
    const code = readCode(text, this.orderStatus);
    if (code.kind === 'order') {
      // The scan page stays open until the server has answered. If the person leaves before that,
      // the answer is dropped and no order opens.
      this.shops
        .scanOrderStatus(code.query)
        .pipe(this.whenAnswered, takeUntil(this.left))
        .subscribe(() => void this.showOrder(code.id));
      // Without this return the code would also be shown as text and the page closed before the
      // answer.
      return;
    }
    if (code.kind === 'page') this.browser.openInApp(code.address);
    else alert(text);
    void this.stack.pop();
  }

  /**
   * Closes the scanner before the order opens, so that going back from the order does not lead to
   * the camera again.
   */
  private async showOrder(id: string) {
    await this.stack.pop();
    await this.stack.push('ShopOrderScanPage', { id });
  }
}
