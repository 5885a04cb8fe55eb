/*
 * Breaks one notice down into charges by room, meter tables and shared costs. The charges come
 * straight from the notice that the parent passes in, whereas the readings are fetched by the
 * notice's id as soon as the inputs are set. The shared costs have to wait for the notice, because
 * their ids are found in its charges; an effect loads them once there are any.
 */
import { Component, OnInit, computed, effect, inject, input, untracked } from '@angular/core';
import { map } from 'rxjs';
import { Loaded } from '@/kit/loaded';
import { ifAny, rowsIn, successful } from '@/kit/replies';
import { PageStack } from '@/navigation/page-stack';
import { EmptyValuePipe } from '@/pipes/empty-value';
import { KeyValueStorage } from '@/platform/storage';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { MyBillsService, NoticeMeterReading, PaymentNotice } from '../my-bills.service';
import { byRoom, meterTable } from './notice-tables';

/** What a notice is made of: its charges, the meter readings and the shared costs behind them, each to unfold. */
@Component({
  selector: 'app-notice-details',
  imports: [EmptyValuePipe, LoadFailed],
  templateUrl: './notice-details.html',
  styleUrl: './notice-details.scss',
})
export class NoticeDetails implements OnInit {
  readonly id = input.required<string>();
  /** Undefined while it loads. */
  readonly notice = input<PaymentNotice>();
  private readonly bills = inject(MyBillsService);
  private readonly storage = inject(KeyValueStorage);
  private readonly stack = inject(PageStack);
  private readonly items = computed(() => rowsIn(this.notice()?.payitem));
  /**
   * A joined string compares by value, so a reloaded notice with the same ids does not run the
   * effect below again. Charges without an id are skipped: "a", undefined and "b" give "a,b".
   */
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
  /**
   * Uses the first sheet of the reply only; without one there is nothing to take rows from.
   */
  protected readonly readings = new Loaded(() =>
    this.bills.printInit4Ids(this.id(), this.storage.get('enterpriseId') ?? '').pipe(
      ifAny,
      map((sheets) => rowsIn(sheets?.[0]?.hardware)),
    ),
  );
  protected readonly tables = computed(() => {
    // Only the string "1" means water. Any other value, also a missing one, puts the reading under
    // electricity.
    const isWater = ({ waterandelectricity }: NoticeMeterReading) => waterandelectricity === '1';
    const readings = this.readings.value() ?? [];
    const electricity = readings.filter((reading) => !isWater(reading));
    const water = readings.filter(isWater);
    // A kind without readings gets no table at all, not even a heading.
    return [meterTable('电费明细', '度数', electricity), meterTable('水费明细', '吨数', water)].filter(
      ({ readings }) => readings.length,
    );
  });
  protected readonly sharedCosts = new Loaded(() =>
    this.bills.getPublicBoothResult({ ids: this.sharedCostIds() }).pipe(
      successful,
      map((costs) => byRoom(rowsIn(costs))),
    ),
  );

  constructor() {
    effect(() => {
      // Only the ids may trigger the effect. Without untracked, signals read inside `load` would
      // become its dependencies too and could start the loading over and over.
      if (this.sharedCostIds()) untracked(() => this.sharedCosts.load());
    });
  }

  /**
   * The required `id` cannot be read in the constructor, where Angular throws because inputs are
   * not set yet.
   */
  ngOnInit() {
    if (!this.storage.get('enterpriseId')) void this.stack.push('LoginUser');
    this.readings.load();
  }

  protected pictureOf(kind: string | number | undefined) {
    // Number lets 1 and "1" find the same picture. An undefined kind becomes NaN, which matches no
    // key, so the result is undefined.
    return { 1: 'assets/bill/water.svg', 2: 'assets/bill/ele.svg' }[Number(kind)];
  }
}
