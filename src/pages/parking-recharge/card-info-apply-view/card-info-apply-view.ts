import { Component, computed, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { recordOf } from '@/kit/loaded';
import { PageStack } from '@/navigation/page-stack';
import { LabelRows } from '@/widgets/label-rows/label-rows';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { MoreMenu } from '@/widgets/more-menu/more-menu';
import { PageHeader } from '@/widgets/page-header/page-header';
import { applicantRows, reviewRows } from '../application-rows';
import { ParkingCardsService } from '../parking-cards.service';

/** An application for a monthly card. Until it is submitted it can be changed. */
@Component({
  selector: 'page-card-info-apply-view',
  imports: [IonContent, LabelRows, LoadFailed, MoreMenu, PageHeader],
  template: `
    <ion-header pageTitle="月卡申请">
      @if (isDraft()) {
        <app-more-menu [items]="menu" />
      }
    </ion-header>
    <ion-content>
      @if (application.hasFailed()) {
        <app-load-failed [of]="application" />
      } @else {
        <app-label-rows class="card" [rows]="applicantRows" [record]="application.value()" />
        <app-label-rows class="card" [rows]="reviewRows" [record]="application.value()" />
      }
    </ion-content>
  `,
})
export class CardInfoApplyViewPage {
  readonly id = input('');
  private readonly cards = inject(ParkingCardsService);
  private readonly stack = inject(PageStack);

  protected readonly application = recordOf(this.id, (id) => this.cards.getCardInfoApply(id));
  protected readonly isDraft = computed(() => String(this.application.value()?.applyStatus) === '0');
  protected readonly applicantRows = applicantRows.map((row) =>
    row.key === 'identityNo' ? { ...row, label: '身份证号' } : row,
  );
  protected readonly reviewRows = reviewRows.filter(({ key }) => key !== 'applyType');
  protected readonly menu = [
    { label: '编辑', act: () => this.stack.push('CardInfoApplyAddPage', { id: this.id() }) },
  ];

  ionViewWillEnter() {
    this.application.load();
  }
}
