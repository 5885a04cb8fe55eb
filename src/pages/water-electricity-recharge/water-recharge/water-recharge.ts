/*
 * Hosts the shared recharge form for one meter and supplies what is specific to this page: whether
 * an invoice applies and which rows describe the terms. The form does the loading, which this page
 * starts on each entry.
 */
import { Component, inject, input, viewChild } from '@angular/core';
import { defer, map } from 'rxjs';
import { ifAny } from '@/kit/replies';
import { LabelRow } from '@/widgets/label-rows/label-rows';
import { PageHeader } from '@/widgets/page-header/page-header';
import { holdsMoney } from '../meter';
import { RechargeForm } from '../recharge-form/recharge-form';
import { RechargeTerms, noLimit, surchargeRows, unitPriceOf } from '../recharge-terms';
import { WaterElectricityRechargeService } from '../water-electricity-recharge.service';

/** Recharges a meter that counts tons or kilowatt-hours. */
@Component({
  selector: 'page-water-recharge',
  imports: [PageHeader, RechargeForm],
  template: `
    <ion-header pageTitle="充值" />
    <app-recharge-form [id]="id()" [roomId]="roomId()" [invoiced]="invoiced" [rowsOf]="rowsOf" />
  `,
})
export class WaterRechargePage {
  readonly id = input('');
  readonly roomId = input('');
  private readonly form = viewChild.required(RechargeForm);
  private readonly meters = inject(WaterElectricityRechargeService);

  /**
   * defer reads the id on subscription; during construction it would still be the default.
   */
  protected readonly invoiced = defer(() => this.meters.isInvoiceToRecharge(this.id())).pipe(
    ifAny,
    map(Boolean),
  );

  ionViewWillEnter() {
    this.form().load();
  }

  /**
   * The template hands this method over unbound, so it must not use "this". The limit label is
   * chosen from the terms passed here.
   */
  protected rowsOf(terms: RechargeTerms): LabelRow<RechargeTerms>[] {
    return [
      { label: '房间-表名称', text: ({ meter }) => [meter.roomName, meter.name].filter(Boolean).join('-') },
      { label: '表身号码', text: ({ meter }) => meter.snNum },
      { label: '可用量(度|吨)', text: ({ meter }) => meter.availablePower },
      {
        label: holdsMoney(terms.meter) ? '本次最大充值金额' : '本次最大充值量',
        // Only the exact noLimit value reads as unlimited; 0 is shown as 0.
        text: ({ limit }) => (limit === noLimit ? '无限制' : limit),
      },
      { label: '单价(元)', text: unitPriceOf },
      ...surchargeRows(terms),
    ];
  }
}
