import { Component, inject, input, output, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Subject, filter, ignoreElements, merge, race, switchMap, take, tap, timer } from 'rxjs';
import { PageStack } from '@/navigation/page-stack';
import { DateTextPipe } from '@/pipes/date-text';
import { EmptyValuePipe } from '@/pipes/empty-value';
import { Dialogs } from '@/providers/dialogs';
import { WebsocketService } from '@/providers/websocket-service';
import { Icon } from '@/widgets/icon/icon';
import { MeterRecord, holdsMoney, isLow, isWater, unitOf } from '../meter';
import { WaterElectricityRechargeService } from '../water-electricity-recharge.service';

interface MeterReading {
  /** The number of the meter. */
  db_id: number | string;
  cur_time?: string;
  val_time?: string;
  dl: number | string;
}

/** A meter in the list, with its balance. From here it can be read, recharged and looked up. */
@Component({
  selector: 'app-meter-card',
  imports: [DateTextPipe, EmptyValuePipe, Icon],
  templateUrl: './meter-card.html',
  styleUrl: './meter-card.scss',
})
export class MeterCard {
  readonly meter = input.required<MeterRecord>();
  /** Emits once a reading has been requested: the record is then out of date. */
  readonly asked = output();

  private readonly meters = inject(WaterElectricityRechargeService);
  private readonly socket = inject(WebsocketService);
  private readonly dialogs = inject(Dialogs);
  private readonly stack = inject(PageStack);
  private readonly taps = new Subject<void>();

  protected readonly isAsking = signal(false);
  protected readonly isWater = isWater;
  protected readonly unitOf = unitOf;
  protected readonly holdsMoney = holdsMoney;
  protected readonly isLow = isLow;

  constructor() {
    this.taps
      .pipe(
        switchMap(() => this.read()),
        takeUntilDestroyed(),
      )
      .subscribe(({ cur_time, val_time, dl }) => {
        const text = `截止到:${cur_time || val_time},${this.meter().name}查询到可用量:${dl}`;
        void this.dialogs.alert(text, { title: '查询结果' });
      });
  }

  protected recharge() {
    const { id, roomId } = this.meter();
    const page = holdsMoney(this.meter()) ? 'ElectricityRechargeManyratePage' : 'WaterRechargePage';
    void this.stack.push(page, { id, roomId });
  }

  protected showUsage() {
    const { snNum: id, waterAndElectricity } = this.meter();
    void this.stack.push('WaterDosagePage', { id, waterAndElectricity });
  }

  protected showRecharges() {
    void this.stack.push('WaterPayRecordPage', { id: this.meter().snNum });
  }

  protected update() {
    if (this.isAsking()) return;
    this.isAsking.set(true);
    this.taps.next();
  }

  /** Requests a reading and waits for it on the topic, where the readings of all meters arrive. */
  private read() {
    const { snNum } = this.meter();
    const connected = new Subject<void>();
    const reading = this.socket
      .records<MeterReading>('/db/queryCurPower', () => connected.next())
      .pipe(
        // The number may come with leading zeros.
        filter(({ db_id }) => String(db_id) === snNum || Number(db_id) === Number(snNum)),
        take(1),
      );
    // Requested without a connection, too: the list then shows the new balance.
    const question = race(connected, timer(5000)).pipe(
      take(1),
      switchMap(() => this.ask()),
    );
    return merge(question, reading);
  }

  private ask() {
    const { concentratorNum, snNum } = this.meter();
    return this.meters.queryMeter({ jzqId: concentratorNum, dbId: snNum }).pipe(
      ignoreElements(),
      tap({
        complete: () => {
          this.isAsking.set(false);
          this.asked.emit();
        },
      }),
    );
  }
}
