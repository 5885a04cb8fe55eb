/*
 * Shows the usage records of one meter together with their totals for a chosen period. The filter
 * of the paged list is the shared state: narrowing it changes what the list asks for and also
 * triggers a new request for the totals. The meter number and kind come in as inputs, so they are
 * read when a request or a row is made, not while the class is being constructed.
 */
import { Component, computed, inject, input } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { switchMap } from 'rxjs';
import { dateText } from '@/kit/dates';
import { PagedList } from '@/kit/paged-list';
import { orNothing } from '@/kit/replies';
import { AppConfigService } from '@/providers/app-config-service';
import { DayRange, DayRangeFilter } from '@/widgets/day-range-filter/day-range-filter';
import { LabelRow, LabelRows } from '@/widgets/label-rows/label-rows';
import { ListContent } from '@/widgets/list-content/list-content';
import { PageHeader } from '@/widgets/page-header/page-header';
import { MeterRecord, holdsMoney, isWater, unitOf } from '../meter';
import {
  MeterUsageRecord,
  MeterUsageSums,
  UsageFilter,
  WaterElectricityRechargeService,
} from '../water-electricity-recharge.service';

/** What a meter counted, period by period, newest first. */
@Component({
  selector: 'page-water-dosage',
  imports: [DayRangeFilter, LabelRows, ListContent, PageHeader],
  templateUrl: './water-dosage.html',
  styleUrl: './water-dosage.scss',
})
export class WaterDosagePage {
  /** The number of the meter. */
  readonly id = input('');
  readonly waterAndElectricity = input<MeterRecord['waterAndElectricity']>('');
  private readonly meters = inject(WaterElectricityRechargeService);
  private readonly user = inject(AppConfigService).user;

  /**
   * Null bounds leave the period open until narrow sets them. The meter number is spread in last,
   * so the filter cannot replace it.
   */
  protected readonly list = new PagedList<MeterUsageRecord, UsageFilter>(
    (page, period) => this.meters.getUseRecords(page, { ...period, snNumEq: this.id() }),
    { filter: { startOperationFrom: null, startOperationTo: null } },
  );
  /**
   * Must stay below list, whose filter it reads during construction. Undefined until the first
   * reply. switchMap drops the reply for an earlier period, so late totals cannot overwrite newer
   * ones.
   */
  protected readonly sums = toSignal(
    toObservable(this.list.filter).pipe(
      switchMap((period) => {
        // Read at request time only: a change of user or meter alone does not ask for the totals
        // again.
        const { activeParkId: parkId, activeTenantryId: tenantryId } = this.user();
        const query = { ...period, parkId, tenantryId, snNumEq: this.id() };
        return this.meters.sumTotalAmountByConditions(query).pipe(orNothing);
      }),
    ),
  );
  /**
   * Water has one total; other meters add four tariff totals to theirs.
   */
  protected readonly sumRows = computed<LabelRow<MeterUsageSums>[]>(() => {
    const unit = unitOf(this.waterAndElectricity());
    if (isWater(this.waterAndElectricity())) return [{ label: '用量总计: ', key: 'waterTotalAmount', unit }];
    return [
      { label: '用量总计: ', key: 'electricityTotalAmount', unit },
      { label: '尖峰: ', key: 'tipAmountTotal', unit },
      { label: '高峰: ', key: 'peakAmountTotal', unit },
      { label: '平用量: ', key: 'flatAmountTotal', unit },
      { label: '谷用量: ', key: 'valleyAmountTotal', unit },
    ];
  });
  protected readonly rows: LabelRow<MeterUsageRecord>[] = [
    { label: '用量', key: 'operationAmount' },
    {
      label: '起止时间',
      // Breaks only between the two moments.
      text: ({ startOperationTime, operationTime }) =>
        [startOperationTime, operationTime]
          .map((time) => dateText(time, 'yyyy/MM/dd\u00a0\u00a0HH:mm:ss'))
          .join('~ '),
    },
  ];
  /**
   * The const assertion keeps the keys as literal types, so they can index a MeterUsageRecord.
   */
  protected readonly tariffs = [
    { label: '尖用量', key: 'tipAmount' },
    { label: '峰用量', key: 'peakAmount' },
    { label: '平用量', key: 'flatAmount' },
    { label: '谷用量', key: 'valleyAmount' },
  ] as const;
  /**
   * A template reaches only members of its class, hence the field for an imported function.
   */
  protected readonly holdsMoney = holdsMoney;

  /**
   * Ionic calls this on each entry, also when a kept page is shown again.
   */
  ionViewWillEnter() {
    this.list.refresh();
  }

  protected narrow({ timeFrom, timeTo }: DayRange) {
    this.list.narrow({ startOperationFrom: timeFrom, startOperationTo: timeTo });
  }
}
