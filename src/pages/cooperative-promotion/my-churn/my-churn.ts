/*
 * Shows a paged list of merchants, each with a button that dials the account, which is a phone
 * number. `PagedList` supplies the page request and keeps the rows, while `PartnerService` adds
 * the order, newest first. The page holds no state besides the list.
 */
import { Component, inject } from '@angular/core';
import { PagedList } from '@/kit/paged-list';
import { Dialler } from '@/providers/dialler';
import { Icon } from '@/widgets/icon/icon';
import { ListContent } from '@/widgets/list-content/list-content';
import { PageHeader } from '@/widgets/page-header/page-header';
import { InvitedMerchant, PartnerService } from '../partner.service';

/** The merchants that seem to be leaving, to be called. */
@Component({
  selector: 'page-my-churn',
  imports: [Icon, ListContent, PageHeader],
  template: `
    <ion-header pageTitle="疑似流失" />
    <ion-content [pagedList]="list">
      @for (merchant of list.rows(); track merchant) {
        <div class="card">
          <app-icon name="tab-merchant" />
          <strong>{{ merchant.enterpriseName }}</strong>
          <button class="button accent small" (click)="dialler.dial(merchant.userAccount)">
            <app-icon name="icon-dianhua" />拨打
          </button>
        </div>
      }
    </ion-content>
  `,
  styles: `
    .card {
      display: flex;
      align-items: center;
      gap: var(--gap-small);
    }

    strong {
      flex: 1;
      min-width: 0;
      font-weight: 500;
      overflow-wrap: anywhere;
    }
  `,
})
export class MyChurn {
  private readonly partners = inject(PartnerService);
  protected readonly dialler = inject(Dialler);
  /**
   * Only stores how a page is fetched. The arrow function keeps `this`, so the service is found
   * when the list calls it.
   */
  protected readonly list = new PagedList<InvitedMerchant>((page) => this.partners.churnedMerchants(page));

  /**
   * Ionic calls this on coming back to the page as well, so the list is fetched again after a
   * visit elsewhere.
   */
  ionViewWillEnter() {
    this.list.refresh();
  }
}
