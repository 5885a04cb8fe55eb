import { Component, OnInit, computed, inject, input, signal } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { filter, map, switchMap } from 'rxjs';
import { successful } from '@/kit/replies';
import { PageStack } from '@/navigation/page-stack';
import { EmptyValuePipe } from '@/pipes/empty-value';
import { KeyValueStorage } from '@/platform/storage';
import { MyBillsService, NoticeMeterReading, PaymentNotice } from '../my-bills.service';
import { byRoom, meterTable } from './notice-tables';

/** What a notice is made of: its charges, the meter readings and the shared costs behind them, each to unfold. */
@Component({
  selector: 'app-notice-details',
  imports: [EmptyValuePipe],
  templateUrl: './notice-details.html',
  styleUrl: './notice-details.scss',
})
export class NoticeDetails implements OnInit {
  readonly id = input.required<string>();
  /** Missing while it is on its way. */
  readonly notice = input<PaymentNotice>();
  private readonly bills = inject(MyBillsService);
  private readonly storage = inject(KeyValueStorage);
  private readonly stack = inject(PageStack);
  private readonly readings = signal<readonly NoticeMeterReading[]>([]);
  private readonly items = computed(() => this.notice()?.payitem ?? []);
  private readonly sharedCostIds = computed(() =>
    this.items()
      .map(({ publicBootId }) => publicBootId)
      .filter(Boolean)
      .join(),
  );

  /** Those of the whole notice first, then those of each room. */
  protected readonly charges = computed(() => [
    { name: '', rows: this.items().filter(({ roomName }) => !roomName) },
    ...byRoom(this.items().filter(({ roomName }) => roomName)),
  ]);
  protected readonly tables = computed(() => {
    const isWater = ({ waterandelectricity }: NoticeMeterReading) => waterandelectricity === '1';
    const electricity = this.readings().filter((reading) => !isWater(reading));
    const water = this.readings().filter(isWater);
    return [meterTable('电费明细', '度数', electricity), meterTable('水费明细', '吨数', water)].filter(
      ({ readings }) => readings.length,
    );
  });
  protected readonly sharedCosts = toSignal(
    toObservable(this.sharedCostIds).pipe(
      filter(Boolean),
      switchMap((ids) => this.bills.getPublicBoothResult({ ids })),
      successful(),
      map((costs) => byRoom(costs ?? [])),
    ),
    { initialValue: [] },
  );

  ngOnInit() {
    const enterpriseId = this.storage.get('enterpriseId');
    if (!enterpriseId) void this.stack.push('LoginUser');
    this.bills
      .printInit4Ids(this.id(), enterpriseId ?? '')
      .pipe(successful())
      .subscribe((sheets) => this.readings.set(sheets?.[0]?.hardware ?? []));
  }

  protected pictureOf(kind: string | number | undefined) {
    return { 1: 'assets/bill/water.svg', 2: 'assets/bill/ele.svg' }[Number(kind)];
  }
}
