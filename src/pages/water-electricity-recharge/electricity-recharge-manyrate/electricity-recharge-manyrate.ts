import { Component, inject, input, viewChild } from '@angular/core';
import { map } from 'rxjs';
import { ifAny } from '@/kit/replies';
import { AppConfigService } from '@/providers/app-config-service';
import { LabelRow } from '@/widgets/label-rows/label-rows';
import { PageHeader } from '@/widgets/page-header/page-header';
import { RechargeForm } from '../recharge-form/recharge-form';
import { RechargeTerms, priceOf, surchargeRows } from '../recharge-terms';
import { WaterElectricityRechargeService } from '../water-electricity-recharge.service';

/** Recharges an electricity meter that holds money and counts by the tariffs of the day. */
@Component({
  selector: 'page-electricity-recharge-manyrate',
  imports: [PageHeader, RechargeForm],
  template: `
    <ion-header pageTitle="充值" />
    <app-recharge-form [id]="id()" [roomId]="roomId()" [invoiced]="invoiced" [rowsOf]="rowsOf" />
  `,
})
export class ElectricityRechargeManyratePage {
  readonly id = input('');
  readonly roomId = input('');
  private readonly form = viewChild.required(RechargeForm);
  private readonly user = inject(AppConfigService).user();

  protected readonly invoiced = inject(WaterElectricityRechargeService)
    .whetherMakeInvoice(this.user.activeParkAdminUserId ?? '', this.user.activeParkId ?? '')
    .pipe(
      ifAny,
      map((setting) => String(setting?.paramValue) === '1'),
    );

  ionViewWillEnter() {
    this.form().load();
  }

  protected rowsOf(terms: RechargeTerms): LabelRow<RechargeTerms>[] {
    return [
      { label: '房间-表名称', text: ({ meter }) => [meter.roomName, meter.name].filter(Boolean).join('-') },
      { label: '表身号码', text: ({ meter }) => meter.snNum },
      { label: '剩余金额', text: ({ meter }) => meter.remainingAmount || 0, unit: '元' },
      ...surchargeRows(terms),
      { label: '尖峰单价(元)', text: () => priceOf(terms, 'ratePriceTip') },
      { label: '高峰单价(元)', text: () => priceOf(terms, 'ratePricePeak') },
      { label: '平段单价(元)', text: () => priceOf(terms, 'ratePriceFlat') },
      { label: '低谷单价(元)', text: () => priceOf(terms, 'ratePriceValley') },
    ];
  }
}
