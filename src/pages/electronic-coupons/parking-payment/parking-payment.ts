import { Component, inject, input } from '@angular/core';
import { Alipay } from '@/providers/alipay';
import { NoSubject } from '@/widgets/load-failed/no-subject';
import { PageHeader } from '@/widgets/page-header/page-header';
import { WebFrame } from '@/widgets/web-frame/web-frame';

/** What the framed page posts when a payment is to be made. */
interface PaymentMessage {
  name?: unknown;
  /** The text of the payment code. */
  type?: unknown;
}

/** A web page for parking fees, framed in the app. Its payments are handed over to Alipay. */
@Component({
  selector: 'page-parking-payment',
  imports: [NoSubject, PageHeader, WebFrame],
  template: `
    <ion-header pageTitle="停车缴费" />
    @if (url()) {
      <app-web-frame name="停车缴费" [url]="url()" (posted)="receive($event.data)" />
    } @else {
      <app-no-subject />
    }
  `,
})
export class ParkingPaymentPage {
  readonly url = input('');
  private readonly alipay = inject(Alipay);

  protected receive(message: PaymentMessage | null) {
    if (message?.name === 'alipay') void this.alipay.open(encodeURIComponent(String(message.type)));
  }
}
