import { Component, inject, input, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Subject, filter, finalize, switchMap, take } from 'rxjs';
import { PagedList } from '@/kit/paged-list';
import { DateTextPipe } from '@/pipes/date-text';
import { EmptyValuePipe } from '@/pipes/empty-value';
import { Dialogs } from '@/providers/dialogs';
import { PageStack } from '@/providers/page-stack';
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

/** A meter with its balance, which can be read anew, and the ways to everything about it. */
@Component({
  selector: 'app-meter-card',
  imports: [DateTextPipe, EmptyValuePipe, Icon],
  templateUrl: './meter-card.html',
  styleUrl: './meter-card.scss',
})
export class MeterCard {
  readonly meter = input.required<MeterRecord>();
  /** Holds the meter; loaded again once the meter was asked for its reading. */
  readonly list = input.required<PagedList<MeterRecord>>();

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
        switchMap(() => this.read(this.meter().snNum)),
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
    this.isAsking.set(true);
    this.taps.next();
  }

  /** The topic carries the readings of all meters. */
  private read(snNum: string) {
    return this.socket
      .records<MeterReading>('/db/queryCurPower', () => this.ask())
      .pipe(
        filter(({ db_id }) => String(db_id) === String(snNum)),
        take(1),
      );
  }

  private ask() {
    const { concentratorNum, snNum } = this.meter();
    this.meters
      .queryMeter({ jzqId: concentratorNum, dbId: snNum })
      .pipe(
        finalize(() => {
          this.isAsking.set(false);
          this.list().reload();
        }),
      )
      .subscribe();
  }
}
