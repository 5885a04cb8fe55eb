import { Component, OnInit, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { finalize } from 'rxjs';
import { CodeLabel, codeToLabel } from '@/kit/code-label';
import { dateText } from '@/kit/dates';
import { DictConstants } from '@/kit/dict-constants';
import { rowsIn, successful } from '@/kit/replies';
import { LabelRow, LabelRows } from '@/widgets/label-rows/label-rows';
import { PageHeader } from '@/widgets/page-header/page-header';
import { CouponBatch, ElectronicCouponService } from '../electronic-coupons.service';

const payTypes: readonly CodeLabel[] = [
  { code: '线下支付', label: '后台' },
  { code: 'PC', label: '在线' },
  { code: 'VX', label: '在线' },
];

/** The parking coupons that a company has bought. */
@Component({
  selector: 'page-buy-records',
  imports: [IonContent, LabelRows, PageHeader],
  template: `
    <ion-header pageTitle="购买记录" />
    <ion-content>
      @for (batch of batches(); track batch.id) {
        <section class="card">
          <h2>{{ batch.freeName }}</h2>
          <app-label-rows class="two-columns" [rows]="rows" [record]="batch" />
        </section>
      }
      @if (batches()?.length === 0) {
        <div class="empty-state"><img src="assets/parking/not.svg" alt="" />暂无数据</div>
      }
    </ion-content>
  `,
})
export class BuyRecords implements OnInit {
  /** The company. */
  readonly obj = input<string>();
  private readonly coupons = inject(ElectronicCouponService);
  protected readonly batches = signal<readonly CouponBatch[] | undefined>(undefined);
  protected readonly rows: LabelRow<CouponBatch>[] = [
    { label: '购买日期 :', text: ({ createTime }) => dateText(createTime, 'yyyy/MM/dd') },
    {
      label: '抵扣类型 :',
      text: ({ deductionType }) => codeToLabel(deductionType, DictConstants.DEDUCTION_TYPE) || deductionType,
    },
    { label: '抵扣时长 :', key: 'reductionTime', unit: '分钟' },
    { label: '购买数量 :', key: 'purchaseNumber', unit: '张' },
    { label: '实付金额 :', key: 'amountCollected', unit: '元' },
    { label: '支付方式 :', text: ({ payType }) => codeToLabel(payType, payTypes) || payType },
  ];

  ngOnInit() {
    this.coupons
      .cardcouponinfo({
        map: { statusNotZero: 'yes', companyId: this.obj() ?? '' },
        dir: 'desc',
        sort: 'createTime',
        pageSize: 2000,
      })
      .pipe(
        successful(),
        finalize(() => this.batches.update((batches) => batches ?? [])),
      )
      .subscribe((reply) => this.batches.set(rowsIn(reply?.collection)));
  }
}
