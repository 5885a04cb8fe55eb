/*
 * Runs a paged and filtered list on made-up bills. `PagedList` asks `answer` for a page; `answer`
 * makes as many bills as the first entry of `totals` says, filters them and returns one slice.
 * `next` moves on to the following total and reloads, so one list goes through all the cases.
 */
import { Component } from '@angular/core';
import { EMPTY, Observable, delay, of } from 'rxjs';
import { FilterButton } from '@/components/filter-button/filter-button';
import { SearchControl } from '@/components/search-content/search-control';
import { dateText } from '@/kit/dates';
import { PagedList } from '@/kit/paged-list';
import { FilterMap, ListReply, PageRequest, ReplyEnvelope } from '@/kit/replies';
import { DateTextPipe } from '@/pipes/date-text';
import { MoneyTextPipe } from '@/pipes/money-text';
import { ListContent } from '@/widgets/list-content/list-content';
import { PageHeader } from '@/widgets/page-header/page-header';

interface Bill {
  id: number;
  name: string;
  amount: number;
  time: number;
}

interface BillFilter {
  name: string;
  timeFrom: string;
  timeTo: string;
}

const names = [
  '租金',
  '物业费',
  '滨江创新产业园二期研发楼公共区域能源分摊费用（含电梯、中央空调与地下车库照明）',
];
/**
 * Place 4, for example, gives id 5, the second name, the amount 6172.5 and a time four days before
 * 4 May 2026, which is 30 April.
 */
const billsTo = (last: number): Bill[] =>
  Array.from({ length: last }, (_, place) => ({
    id: place + 1,
    name: names[place % names.length] ?? '',
    amount: 1234.5 * (place + 1),
    time: Date.UTC(2026, 4, 4) - place * 86_400_000,
  }));

/**
 * The range has no key of its own; it fills `timeFrom` and `timeTo`, which `BillFilter` must
 * therefore name.
 */
const controls: SearchControl<BillFilter>[] = [
  { type: 'text', text: '费用名称', key: 'name' },
  { type: 'rangepicker', text: '账单日期' },
];

/** An endless list; each tap on "next" shows another one: a short one, one without rows, and one that fails. */
@Component({
  selector: 'page-lists',
  imports: [DateTextPipe, FilterButton, ListContent, MoneyTextPipe, PageHeader],
  template: `
    <ion-header pageTitle="Lists">
      <app-filter-button [list]="list" [controls]="controls" />
      <button class="link" (click)="next()">next</button>
    </ion-header>
    <ion-content [pagedList]="list">
      @for (bill of list.rows(); track bill.id) {
        <div class="card">
          <h2>{{ bill.id }} {{ bill.name }}</h2>
          <div class="pair">
            <span>{{ bill.time | dateText }}</span>
            <span class="money">¥{{ bill.amount | moneyText }}</span>
          </div>
        </div>
      }
    </ion-content>
  `,
})
export class ListsExhibit {
  private readonly totals = [1000, 14, 0, undefined];
  protected readonly controls = controls;
  protected readonly list = new PagedList<Bill, BillFilter>((page, filter) => this.answer(page, filter));

  constructor() {
    this.list.refresh();
  }

  protected next() {
    // Moves the first total to the end: 1000, 14, 0, undefined becomes 14, 0, undefined, 1000. The
    // fourth tap is back at the start.
    this.totals.push(this.totals.shift());
    this.list.reload();
  }

  /** Answers like a server. */
  private answer(
    { page, pageSize }: PageRequest,
    { name, timeFrom, timeTo }: FilterMap<BillFilter>,
  ): Observable<ReplyEnvelope<ListReply<Bill>>> {
    const [total] = this.totals;
    // Compares with undefined because 0 is a valid total, the list without rows. `EMPTY` completes
    // without any reply, and that is the failing case.
    if (total === undefined) return EMPTY;
    const found = billsTo(total).filter((bill) => {
      const day = dateText(bill.time);
      // Days are compared as text, which needs the year first and padded numbers. Both ends count
      // as inside the range, and a missing last day becomes "9999", later than any bill.
      return bill.name.includes(name ?? '') && day >= (timeFrom ?? '') && day <= (timeTo ?? '9999');
    });
    // Pages count from 1: page 3 with 10 rows each starts at index 20.
    const first = (page - 1) * Number(pageSize);
    const collection = found.slice(first, first + Number(pageSize));
    // `totalSize` counts the bills after the filter but before the slice, so it tells how many
    // there are on all pages together.
    return of({ status: 0 as const, object: { collection, totalSize: found.length } }).pipe(delay(300));
  }
}
