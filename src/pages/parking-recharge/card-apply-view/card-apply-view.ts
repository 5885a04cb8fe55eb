import { Component, computed, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { dateText } from '@/kit/dates';
import { recordOf } from '@/kit/loaded';
import { LabelRow, LabelRows } from '@/widgets/label-rows/label-rows';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { PageHeader } from '@/widgets/page-header/page-header';
import { applicantRows, applicationTypes, reviewRows } from '../application-rows';
import { MonthCardApplication, ParkingCardsService } from '../parking-cards.service';

const plateRows: LabelRow<MonthCardApplication>[] = [
  { label: '申请类型', key: 'applyType', codes: applicationTypes },
  { label: '车牌号码（修改后）', key: 'carNumber' },
  { label: '备注', key: 'remark' },
];

const cardRows: LabelRow<MonthCardApplication>[] = [
  {
    label: '车牌号码（修改前）',
    // Once the change is in effect, the card itself has the new plate.
    text: ({ applyStatus, oldCarNumber, cardInfo }) =>
      String(applyStatus) === '8' ? oldCarNumber : cardInfo?.carNumber,
  },
  { label: '车主姓名', text: ({ cardInfo }) => cardInfo?.ownerName },
  { label: '手机号码', text: ({ cardInfo }) => cardInfo?.phoneNo },
  { label: '所属公司', text: ({ cardInfo }) => cardInfo?.companyName },
  { label: '有效开始日期', text: ({ cardInfo }) => dateText(cardInfo?.startDate) },
  { label: '有效截止日期', text: ({ cardInfo }) => dateText(cardInfo?.endDate) },
];

/** An application for a card or for another plate, to look at only. */
@Component({
  selector: 'page-card-apply-view',
  imports: [IonContent, LabelRows, LoadFailed, PageHeader],
  template: `
    <ion-header pageTitle="申请详情" />
    <ion-content>
      <app-load-failed [of]="application" />
      @for (section of sections(); track section.title) {
        <section class="card">
          <h2>{{ section.title }}</h2>
          <app-label-rows [rows]="section.rows" [record]="application.value()" />
        </section>
      }
    </ion-content>
  `,
})
export class CardApplyViewPage {
  readonly id = input('');
  readonly applyType = input<string | number>();
  private readonly cards = inject(ParkingCardsService);
  protected readonly application = recordOf(this.id, (id) =>
    String(this.applyType()) === '0' ? this.cards.getCardInfoApply(id) : this.cards.getObjAndCardInfo(id),
  );

  protected readonly sections = computed(() => {
    const application = this.application.value();
    if (!application) return [];
    const { applyType, cardInfo } = application;
    const type = String(applyType);
    return [
      ...(type === '0' ? [{ title: '用户信息', rows: applicantRows }] : []),
      ...(type === '1' ? [{ title: '申请信息', rows: plateRows }] : []),
      ...(type === '1' && cardInfo ? [{ title: '车卡信息', rows: cardRows }] : []),
      { title: '审核信息', rows: reviewRows },
    ];
  });

  ionViewWillEnter() {
    this.application.load();
  }
}
