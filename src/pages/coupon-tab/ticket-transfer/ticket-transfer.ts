/*
 * Shows a fixed voucher with a field for the asking price and leads on to two other pages. The
 * header and the publish button each push a page on the stack, and no request is sent from here.
 */
import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { PageStack } from '@/navigation/page-stack';
import { PageHeader } from '@/widgets/page-header/page-header';
import { Voucher } from '@/widgets/voucher/voucher';

/** A sample of how a cash coupon is to be offered for sale: nothing is published yet. */
@Component({
  selector: 'page-ticket-transfer',
  imports: [IonContent, PageHeader, Voucher],
  template: `
    <ion-header pageTitle="转让" [back]="stay" (click)="showCoupons()" />
    <ion-content>
      <p class="faint">* 转让成功后，该券面值将变为当前面值的90%</p>
      <app-voucher worth="现金券">
        <h2>云服务现金券</h2>
        <p class="soft">按年购买云服务时可抵扣</p>
        <p class="faint">2023/09/09 到期</p>
      </app-voucher>
      <label class="card">
        您想卖多少钱
        <span>¥<input inputmode="decimal" autocomplete="off" /></span>
      </label>
      <div class="publish">
        <button class="button primary wide" (click)="transfer()">发布转让</button>
        <p class="faint">将发布到交易市场中</p>
      </div>
    </ion-content>
  `,
  styles: `
    ion-content > .faint {
      margin: var(--gap) var(--edge) 0;
    }

    label span {
      display: flex;
      align-items: center;
      gap: var(--gap-small);
      border-bottom: 1px solid var(--line);
      font-size: 24px;
    }

    input {
      height: 52px;
    }

    .publish {
      margin: 24px var(--gap);
      text-align: center;

      p {
        margin-top: var(--gap-small);
      }
    }
  `,
})
export class TicketTransfer {
  private readonly stack = inject(PageStack);

  /** The whole title bar opens the coupons, so its arrow does nothing else. */
  protected readonly stay = () => undefined;

  /**
   * Bound to a click on the header element itself, so a tap on the title counts as much as one on
   * the arrow. It pushes the coupons as a new page and does not pop this one.
   */
  protected showCoupons() {
    void this.stack.push('MyTicket');
  }

  /**
   * Passes a fixed num of 0. The price field is bound to nothing, so what was typed does not
   * travel along.
   */
  protected transfer() {
    void this.stack.push('TicketComplect', { num: 0 });
  }
}
