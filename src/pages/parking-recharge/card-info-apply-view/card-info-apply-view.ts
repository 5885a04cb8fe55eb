import { Component, computed, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { successful } from '@/kit/replies';
import { PageStack } from '@/navigation/page-stack';
import { LabelRows } from '@/widgets/label-rows/label-rows';
import { MoreMenu } from '@/widgets/more-menu/more-menu';
import { PageHeader } from '@/widgets/page-header/page-header';
import { applicantRows, reviewRows } from '../application-rows';
import { MonthCardApplication, ParkingCardsService } from '../parking-cards.service';

/** An application for a monthly card. Until it is submitted it can be changed. */
@Component({
  selector: 'page-card-info-apply-view',
  imports: [IonContent, LabelRows, MoreMenu, PageHeader],
  template: `
    <ion-header pageTitle="月卡申请">
      @if (isDraft()) {
        <app-more-menu [items]="menu" />
      }
    </ion-header>
    <ion-content>
      <app-label-rows class="card" [rows]="applicantRows" [record]="application()" />
      <app-label-rows class="card" [rows]="reviewRows" [record]="application()" />
    </ion-content>
  `,
})
export class CardInfoApplyViewPage {
  readonly id = input('');
  private readonly cards = inject(ParkingCardsService);
  private readonly stack = inject(PageStack);

  protected readonly application = signal<MonthCardApplication | undefined>(undefined);
  protected readonly isDraft = computed(() => String(this.application()?.applyStatus) === '0');
  protected readonly applicantRows = applicantRows;
  protected readonly reviewRows = reviewRows.filter(({ key }) => key !== 'applyType');
  protected readonly menu = [
    { label: '编辑', act: () => this.stack.push('CardInfoApplyAddPage', { id: this.id() }) },
  ];

  ionViewWillEnter() {
    if (!this.id()) return;
    this.cards
      .getCardInfoApply(this.id())
      .pipe(successful())
      .subscribe((application) => this.application.set(application));
  }
}
