import { Component, ElementRef, computed, inject, input, signal, viewChild } from '@angular/core';
import { DomSanitizer } from '@angular/platform-browser';
import { isWebAddress } from '@/platform/web-browser';
import { Alipay } from '@/providers/alipay';
import { PageHeader } from '@/widgets/page-header/page-header';
import { ProgressBar } from '@/widgets/progress-bar/progress-bar';

/** What the framed page posts when a payment is to be made. */
interface PaymentMessage {
  name?: unknown;
  /** The text of the payment code. */
  type?: unknown;
}

/** A web page for parking fees, framed in the app. Its payments are handed over to Alipay. */
@Component({
  selector: 'page-parking-payment',
  imports: [PageHeader, ProgressBar],
  host: { '(window:message)': 'receive($event)' },
  template: `
    <ion-header pageTitle="停车缴费" />
    @if (address(); as address) {
      @if (!loaded()) {
        <progress-bar />
      }
      <iframe #frame title="停车缴费" [src]="address" (load)="loaded.set(true)"></iframe>
    }
  `,
  styles: `
    progress-bar {
      position: relative;
      z-index: 1;
      margin-bottom: -2px;
    }

    iframe {
      flex: 1;
      border: 0;
    }
  `,
})
export class ParkingPaymentPage {
  readonly url = input('');
  private readonly sanitizer = inject(DomSanitizer);
  private readonly alipay = inject(Alipay);
  private readonly frame = viewChild<ElementRef<HTMLIFrameElement>>('frame');

  protected readonly address = computed(() =>
    isWebAddress(this.url()) ? this.sanitizer.bypassSecurityTrustResourceUrl(this.url()) : undefined,
  );
  protected readonly loaded = signal(false);

  protected receive({ source, data }: MessageEvent<PaymentMessage | null>) {
    if (!source || source !== this.frame()?.nativeElement.contentWindow) return;
    if (data?.name === 'alipay') void this.alipay.open(encodeURIComponent(String(data.type)));
  }
}
