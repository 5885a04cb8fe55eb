/*
 * Lists the payments of one merchant with their total, for months that the filter button can
 * change. The list and the total build their requests from the same `map`, so both cover the same
 * merchant and months. A refresh of the list brings the total along, which is why the page never
 * loads the total on its own.
 */
import { Component, inject, input } from '@angular/core';
import { FilterButton } from '@/components/filter-button/filter-button';
import { SearchControl } from '@/components/search-content/search-control';
import { dateText } from '@/kit/dates';
import { Loaded } from '@/kit/loaded';
import { PagedList } from '@/kit/paged-list';
import { successful } from '@/kit/replies';
import { ListContent } from '@/widgets/list-content/list-content';
import { NoSubject } from '@/widgets/load-failed/no-subject';
import { PageHeader } from '@/widgets/page-header/page-header';
import {
  InvitedMerchant,
  MerchantPayment,
  MonthRange,
  PartnerService,
  PaymentFilter,
} from '../partner.service';
import { PaymentLines } from '../payment-lines/payment-lines';

/** A business day ends at eight in the morning. */
const thisMonth = () => dateText(Date.now() - 8 * 3_600_000, 'yyyy-MM');

/** What one merchant collected in a range of months. */
@Component({
  selector: 'page-merchant-transaction-details',
  imports: [FilterButton, ListContent, NoSubject, PageHeader, PaymentLines],
  template: `
    <ion-header pageTitle="交易明细"><app-filter-button [list]="list" [controls]="controls" /></ion-header>
    <ion-content [pagedList]="list">
      @if (data(); as merchant) {
        <app-payment-lines
          [payments]="list.rows()"
          [total]="total.value()"
          [merchant]="merchant.enterpriseName"
        />
      } @else {
        <app-no-subject />
      }
    </ion-content>
  `,
})
export class MerchantTransactionDetails {
  /**
   * The merchant is handed over by the page before. Without it the template shows `NoSubject`.
   */
  readonly data = input<InvitedMerchant>();
  private readonly partners = inject(PartnerService);

  protected readonly controls: SearchControl<MonthRange>[] = [{ text: '交易时间', type: 'mouthrangepicker' }];
  /**
   * Begins with the current business month: at 07:00 on 1 June, eight hours less is 23:00 on 31
   * May, so the filter starts at May. The loader uses `total`, which is declared below it. That
   * works because it runs later, when all fields exist.
   */
  protected readonly list = new PagedList<MerchantPayment, MonthRange>(
    (page) => {
      // A silent request fetches rows without touching the total.
      if (!page.silently) this.total.load();
      return this.partners.payments(page, this.map());
    },
    { filter: { timeFrom: thisMonth(), timeTo: thisMonth() } },
  );
  protected readonly total = new Loaded(() => this.partners.paymentTotal(this.map()).pipe(successful));

  ionViewWillEnter() {
    // Without a merchant the request would carry an empty `enterpriseId`, so none is sent.
    if (this.data()) this.list.refresh();
  }

  /**
   * Sends the months under two pairs of names. A filter from "2026-04" to "2026-05" gives
   * `timeFrom` and `startFinishDate` "2026-04", and `timeTo` and `endFinishDate` "2026-05".
   */
  private map(): PaymentFilter {
    const { timeFrom, timeTo } = this.list.filter();
    const enterpriseId = this.data()?.enterpriseId ?? '';
    return { enterpriseId, timeTo, timeFrom, startFinishDate: timeFrom, endFinishDate: timeTo };
  }
}
