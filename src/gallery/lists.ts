import { Component } from '@angular/core';
import { Observable, delay, of } from 'rxjs';
import { PagedList } from '@/kit/paged-list';
import { ListReply, ReplyEnvelope } from '@/kit/replies';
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

const names = [
  '租金',
  '物业费',
  '滨江创新产业园二期研发楼公共区域能源分摊费用（含电梯、中央空调与地下车库照明）',
];

/** Answers like a server that holds so many rows. */
function request(total: number, page: number): Observable<ReplyEnvelope<ListReply<Bill>>> {
  const first = (page - 1) * 10;
  const collection = Array.from({ length: Math.min(10, total - first) }, (_, place) => ({
    id: first + place + 1,
    name: names[place % names.length] ?? '',
    amount: 1234.5 * (first + place + 1),
    time: Date.UTC(2026, 4, 4) - (first + place) * 86_400_000,
  }));
  return of({ status: 0, object: { collection, totalSize: total } }).pipe(delay(300));
}

/** One list that ends at once, one that goes on and on, and one without rows. */
@Component({
  selector: 'page-lists',
  imports: [DateTextPipe, ListContent, MoneyTextPipe, PageHeader],
  template: `
    <ion-header pageTitle="Lists">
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
  private total = 1000;
  protected readonly list = new PagedList<Bill>((page) => request(this.total, page));

  constructor() {
    this.list.reload();
  }

  protected next() {
    this.total = this.total === 1000 ? 14 : this.total === 14 ? 0 : 1000;
    this.list.reload();
  }
}
