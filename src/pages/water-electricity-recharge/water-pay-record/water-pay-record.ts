/*
 * Shows the recharges of one meter with three sums for the chosen period. The filter of the list
 * is the single source of that period: range translates it into the names of the day filter,
 * narrow translates back, and a change of it requests new sums. List and sums go to different
 * endpoints, which name the meter number snNumVal and snNumEq.
 */
import { Component, computed, inject, input } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { switchMap } from 'rxjs';
import { PagedList } from '@/kit/paged-list';
import { orNothing } from '@/kit/replies';
import { SumPipe } from '@/pipes/sum';
import { AppConfigService } from '@/providers/app-config-service';
import { DayRange, DayRangeFilter } from '@/widgets/day-range-filter/day-range-filter';
import { LabelRow, LabelRows } from '@/widgets/label-rows/label-rows';
import { ListContent } from '@/widgets/list-content/list-content';
import { PageHeader } from '@/widgets/page-header/page-header';
import {
  MeterRechargeRecord,
  MeterRechargeSums,
  RechargeFilter,
  WaterElectricityRechargeService,
} from '../water-electricity-recharge.service';

/** The recharges of a meter, newest first. */
@Component({
  selector: 'page-water-pay-record',
  imports: [DayRangeFilter, LabelRows, ListContent, PageHeader, SumPipe],
  templateUrl: './water-pay-record.html',
  styleUrl: './water-pay-record.scss',
})
export class WaterPayRecordPage {
  /** The number of the meter. */
  readonly id = input('');
  private readonly meters = inject(WaterElectricityRechargeService);
  private readonly user = inject(AppConfigService).user;

  /**
   * The fixed conditions follow the spread period, so they take precedence over it.
   */
  protected readonly list = new PagedList<MeterRechargeRecord, RechargeFilter>(
    (page, period) =>
      this.meters.getRechargeRecords(page, {
        ...period,
        snNumVal: this.id(),
        paymentStatus: 'payAlready',
        auditStatus: 1,
      }),
    { filter: { startTimeFrom: null, endTimeTo: null } },
  );
  protected readonly range = computed(() => {
    const { startTimeFrom: timeFrom = null, endTimeTo: timeTo = null } = this.list.filter();
    return { timeFrom, timeTo };
  });
  /**
   * Zeros stand in until the first reply, so sums has a value from the start. switchMap discards
   * the reply for a period that has since been replaced.
   */
  protected readonly sums = toSignal(
    toObservable(this.list.filter).pipe(
      switchMap((period) => {
        const { activeParkId: parkId, activeTenantryId: tenantryId } = this.user();
        const query = { ...period, parkId, tenantryId, snNumEq: this.id() };
        return this.meters.sumThreeAmountByConditions(query).pipe(orNothing);
      }),
    ),
    { initialValue: { onlineSumAmount: 0, offlineSumAmount: 0, negativeSumAmount: 0 } },
  );
  protected readonly sumRows: LabelRow<MeterRechargeSums>[] = [
    { label: '在线充值: ', key: 'onlineSumAmount' },
    { label: '后台充值: ', key: 'offlineSumAmount' },
    { label: '负数充值: ', key: 'negativeSumAmount' },
  ];

  ionViewWillEnter() {
    this.list.refresh();
  }

  protected narrow({ timeFrom, timeTo }: DayRange) {
    this.list.narrow({ startTimeFrom: timeFrom, endTimeTo: timeTo });
  }

  /**
   * Comparing as texts accepts both 1 and "1". A missing status matches neither and is shown as
   * failed.
   */
  protected statusOf({ rechargeStatus }: MeterRechargeRecord) {
    if (String(rechargeStatus) === '1') return '充值成功';
    return String(rechargeStatus) === '2' ? '未充值' : '充值失败';
  }

  /**
   * An online correction reads "在线/负充值", an ordinary office entry "后台充值". A missing paymentWay
   * counts as the office.
   */
  protected wayOf({ paymentWay, isNegativeRecharge }: MeterRechargeRecord) {
    return (
      (paymentWay === 'online' ? '在线' : '后台') + (String(isNegativeRecharge) === '1' ? '/负充值' : '充值')
    );
  }
}
