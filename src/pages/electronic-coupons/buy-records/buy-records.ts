/*
 * Lists the coupon batches bought by the company whose id arrives as an input. Entering the page
 * refreshes the list, which asks the service for the batches, latest first, and shows each as a
 * card of labelled values. The id is read when the request is made, not when the page is built.
 */
import { Component, inject, input } from '@angular/core';
import { map } from 'rxjs';
import { CodeLabel, codeToLabel } from '@/kit/code-label';
import { dateText } from '@/kit/dates';
import { DictConstants } from '@/kit/dict-constants';
import { PagedList } from '@/kit/paged-list';
import { onePage, successful } from '@/kit/replies';
import { LabelRow, LabelRows } from '@/widgets/label-rows/label-rows';
import { ListContent } from '@/widgets/list-content/list-content';
import { PageHeader } from '@/widgets/page-header/page-header';
import { CouponBatch, ElectronicCouponService } from '../electronic-coupons.service';

/**
 * Two of the codes share a label. A pay type missing here is shown as it came, through the
 * fallback in the rows.
 */
const payTypes: readonly CodeLabel[] = [
  { code: '线下支付', label: '后台' },
  { code: 'PC', label: '在线' },
  { code: 'VX', label: '在线' },
];

/** The parking coupons that a company has bought. */
@Component({
  selector: 'page-buy-records',
  imports: [LabelRows, ListContent, PageHeader],
  template: `
    <ion-header pageTitle="购买记录" />
    <ion-content [pagedList]="list" emptyPicture="assets/parking/not.svg" endText="">
      @for (batch of list.rows(); track batch.id) {
        <section class="card">
          <h2>{{ batch.freeName }}</h2>
          <app-label-rows class="two-columns" [rows]="rows" [record]="batch" />
        </section>
      }
    </ion-content>
  `,
})
export class BuyRecords {
  /** The company. */
  readonly obj = input<string>();
  private readonly coupons = inject(ElectronicCouponService);
  /**
   * One request asks for up to 2000 rows, and its collection is handed to the list as a single
   * page.
   */
  protected readonly list = new PagedList(() =>
    this.coupons
      .cardcouponinfo({
        map: { statusNotZero: 'yes', companyId: this.obj() ?? '' },
        dir: 'desc',
        sort: 'createTime',
        pageSize: 2000,
      })
      .pipe(
        successful,
        map((reply) => onePage(reply?.collection)),
      ),
  );
  protected readonly rows: LabelRow<CouponBatch>[] = [
    { label: '购买日期 :', text: ({ createTime }) => dateText(createTime, 'yyyy/MM/dd') },
    {
      label: '抵扣类型 :',
      // With || an empty label also gives way to the raw code.
      text: ({ deductionType }) => codeToLabel(deductionType, DictConstants.DEDUCTION_TYPE) || deductionType,
    },
    { label: '抵扣时长 :', key: 'reductionTime', unit: '分钟' },
    { label: '购买数量 :', key: 'purchaseNumber', unit: '张' },
    { label: '实付金额 :', key: 'amountCollected', unit: '元' },
    { label: '支付方式 :', text: ({ payType }) => codeToLabel(payType, payTypes) || payType },
  ];

  /**
   * Ionic calls this whenever the page is about to be shown, also on the way back from a page
   * above it, so the list is loaded anew each time.
   */
  ionViewWillEnter() {
    this.list.refresh();
  }
}
