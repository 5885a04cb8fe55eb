/*
 * Shows two lists about one agent on neighbouring slides: the merchants and their payments.
 * `ListSlides` owns both lists and the selected slide, so the titles and the swiping both go
 * through it. The requests share one `map` with the agent's id, and the payments bring their total
 * along.
 */
import { Component, computed, inject, input } from '@angular/core';
import { ListSlides } from '@/kit/list-slides';
import { Loaded } from '@/kit/loaded';
import { PagedList } from '@/kit/paged-list';
import { successful } from '@/kit/replies';
import { ListContent } from '@/widgets/list-content/list-content';
import { PageHeader } from '@/widgets/page-header/page-header';
import { SlideTitles } from '@/widgets/slides/slide-titles';
import { Slides } from '@/widgets/slides/slides';
import { InvitedMerchantCard } from '../invited-merchant/invited-merchant';
import { InvitedMerchant, MerchantPayment, PartnerService } from '../partner.service';
import { PaymentLines } from '../payment-lines/payment-lines';

/** The merchants that one agent brought in, and what they collected. */
@Component({
  selector: 'page-my-proxy-detail',
  imports: [InvitedMerchantCard, ListContent, PageHeader, PaymentLines, SlideTitles, Slides],
  template: `
    <ion-header [pageTitle]="name()" />
    <app-slide-titles
      [titles]="['商户', '交易明细']"
      [selected]="slides.selected()"
      (selectedChange)="slides.select($event)"
    />
    <app-slides [selected]="slides.selected()" (selectedChange)="slides.select($event)">
      <ion-content [pagedList]="merchants">
        @for (merchant of merchants.rows(); track merchant) {
          <app-invited-merchant [of]="merchant" />
        }
      </ion-content>
      <ion-content [pagedList]="payments">
        <app-payment-lines [payments]="payments.rows()" [total]="total.value()" />
      </ion-content>
    </app-slides>
  `,
})
export class MyProxyDetail {
  /**
   * Becomes `createId` in the requests, by which the server tells this agent from the signed-in
   * partner.
   */
  readonly id = input('');
  readonly name = input('');
  private readonly partners = inject(PartnerService);
  /**
   * Computed, because the input has no value from outside yet when the fields are initialised. It
   * is read when a list asks for a page.
   */
  private readonly map = computed(() => ({ createId: this.id() }));

  protected readonly merchants = new PagedList<InvitedMerchant>((page) =>
    this.partners.merchants(page, this.map()),
  );
  /**
   * Takes the same `map` as the payments, so the sum belongs to the rows below it.
   */
  protected readonly total = new Loaded(() => this.partners.paymentTotal(this.map()).pipe(successful));
  protected readonly payments = new PagedList<MerchantPayment>((page) => {
    // Silent requests leave the total as it is. `total` is declared first, but the loader would
    // find it in either order, since it runs later.
    if (!page.silently) this.total.load();
    return this.partners.payments(page, this.map());
  });

  /**
   * The order must match the titles and the slides in the template: 0 is the merchants, 1 the
   * payments. Swapped, a title would stand over the wrong list.
   */
  protected readonly slides = new ListSlides([this.merchants, this.payments]);

  /**
   * Goes through the slides and not through the lists, so that `ListSlides` decides what is
   * fetched.
   */
  ionViewWillEnter() {
    this.slides.refresh();
  }
}
