/*
 * Lists merchants page by page and opens the payments of one of them. `list` is shared:
 * `ion-content` receives it, and the cards are drawn from its rows. Entering the page refreshes
 * it, and the button in a card pushes the details page for that merchant.
 */
import { Component, inject } from '@angular/core';
import { PagedList } from '@/kit/paged-list';
import { PageStack } from '@/navigation/page-stack';
import { ListContent } from '@/widgets/list-content/list-content';
import { PageHeader } from '@/widgets/page-header/page-header';
import { InvitedMerchantCard } from '../invited-merchant/invited-merchant';
import { InvitedMerchant, PartnerService } from '../partner.service';

/** The merchants that the partner brought in. */
@Component({
  selector: 'page-sub-merchant',
  imports: [InvitedMerchantCard, ListContent, PageHeader],
  template: `
    <ion-header pageTitle="我的商户" />
    <ion-content [pagedList]="list">
      @for (merchant of list.rows(); track merchant) {
        <app-invited-merchant [of]="merchant">
          <button class="link" (click)="showPayments(merchant)">交易明细</button>
        </app-invited-merchant>
      }
    </ion-content>
  `,
  styles: `
    .link {
      min-height: var(--touch);
    }
  `,
})
export class SubMerchant {
  private readonly partners = inject(PartnerService);
  private readonly stack = inject(PageStack);
  /**
   * The arrow function reads `partners` when a page is asked for, and keeps `this` bound.
   */
  protected readonly list = new PagedList<InvitedMerchant>((page) => this.partners.merchants(page));

  ionViewWillEnter() {
    this.list.refresh();
  }

  protected showPayments(data: InvitedMerchant) {
    // The whole row travels under `data`, not just an id. Nothing here waits for the push.
    void this.stack.push('MerchantTransactionDetails', { data });
  }
}
