/*
 * Lists applications for parking cards, newest first, and opens the one that is tapped on its own
 * page. The paged list asks the service for each page of rows, and entering the page refreshes it.
 */
import { Component, inject } from '@angular/core';
import { PagedList } from '@/kit/paged-list';
import { PageStack } from '@/navigation/page-stack';
import { ListContent } from '@/widgets/list-content/list-content';
import { PageHeader } from '@/widgets/page-header/page-header';
import { ApplicationCard } from '../application-card/application-card';
import { MonthCardApplication, ParkingCardsService } from '../parking-cards.service';

/** The tenancy's applications for cards and plates, to look at only. */
@Component({
  selector: 'page-month-card-apply',
  imports: [ApplicationCard, ListContent, PageHeader],
  template: `
    <ion-header pageTitle="申请列表" />
    <ion-content [pagedList]="list">
      @for (application of list.rows(); track application.id) {
        <button class="card" [application]="application" (click)="open(application)"></button>
      }
    </ion-content>
  `,
})
export class MonthCardApplyPage {
  private readonly cards = inject(ParkingCardsService);
  private readonly stack = inject(PageStack);
  /**
   * The page request is spread first, so the order by creation time holds whatever it contains.
   * The empty `map` sets no filter.
   */
  protected readonly list = new PagedList<MonthCardApplication>(
    (page) => this.cards.getCardNumberList({ ...page, sort: 'createTime', dir: 'desc', map: {} }),
    { pageSize: 100 },
  );

  /**
   * Runs on each entry, including the return from an opened application, so the rows are fetched
   * again then.
   */
  ionViewWillEnter() {
    this.list.refresh();
  }

  /**
   * Hands over the type along with the id, as the list already knows both.
   */
  protected open({ id, applyType }: MonthCardApplication) {
    void this.stack.push('CardApplyViewPage', { id, applyType });
  }
}
