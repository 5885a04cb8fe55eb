/*
 * Lists the handover records page by page and starts the list afresh whenever the page is entered.
 * The heading of a card opens the details of its record, and the buttons beside it come from the
 * function that `checkOutWay` returns.
 */
import { Component, inject } from '@angular/core';
import { PagedList } from '@/kit/paged-list';
import { PageStack } from '@/navigation/page-stack';
import { EmptyValuePipe } from '@/pipes/empty-value';
import { ListContent } from '@/widgets/list-content/list-content';
import { PageHeader } from '@/widgets/page-header/page-header';
import { checkOutWay } from './check-out-way';
import { CheckOutApplyService, HandOverRecord } from './checkoutappy.service';

/** The rooms that the tenant took over, each with the way out of its lease. */
@Component({
  selector: 'page-checkoutappy',
  imports: [EmptyValuePipe, ListContent, PageHeader],
  template: `
    <ion-header pageTitle="退房申请" />
    <ion-content [pagedList]="list" endText="--------亲,没有更多信息了--------" [endFrom]="1">
      @for (record of list.rows(); track record.id) {
        <div class="card">
          <div class="card-head">
            <h2>
              <button (click)="open(record)">{{ record.building }}-{{ record.roomNames }}</button>
            </h2>
            <span class="faint">{{ record.signDate }}</span>
          </div>
          <div class="foot">
            <div class="soft">
              <p>接收人:{{ record.receiver | emptyValue }}</p>
              <p>移交日期:{{ record.transferDate | emptyValue }}</p>
            </div>
            @for (way of waysOf(record); track way.label) {
              <button class="button accent small" (click)="way.act()">
                {{ way.label }}
              </button>
            }
          </div>
        </div>
      }
    </ion-content>
  `,
  styleUrl: './checkoutappy.scss',
})
export class CheckoutappyPage {
  private readonly service = inject(CheckOutApplyService);
  private readonly stack = inject(PageStack);
  /**
   * The template calls this for each record and tracks the buttons by their label, so the ways of
   * one record need different labels.
   */
  protected readonly waysOf = checkOutWay();
  /**
   * The list supplies `page` for each request. The sort order is spread in after it and wins over
   * fields of the same name: descending by id, with an empty `map`.
   */
  protected readonly list = new PagedList<HandOverRecord>((page) =>
    this.service.listToLocated({ ...page, sort: 'id', dir: 'desc', map: {} }),
  );

  /**
   * Runs on a return to the page as well, so a record that was changed in the meantime does not
   * stay on show in its old state.
   */
  ionViewWillEnter() {
    this.list.refresh();
  }

  protected open({ id }: HandOverRecord) {
    void this.stack.push('CheckoutappyDetailPage', { id });
  }
}
