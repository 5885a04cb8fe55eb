import { Component, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonFooter } from '@ionic/angular/ion-footer';
import { DictConstants } from '@/kit/dict-constants';
import { recordOf } from '@/kit/loaded';
import { PageStack } from '@/navigation/page-stack';
import { LabelRow, LabelRows } from '@/widgets/label-rows/label-rows';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { PageHeader } from '@/widgets/page-header/page-header';
import { ParkingCard, ParkingCardsService } from '../parking-cards.service';
import { PlateChange } from '../plate-change/plate-change';

/** A monthly parking card, whose plate can be changed. */
@Component({
  selector: 'page-crad-info',
  imports: [IonContent, IonFooter, LabelRows, LoadFailed, PageHeader, PlateChange],
  template: `
    <ion-header pageTitle="车卡信息" />
    <ion-content>
      @if (card.hasFailed()) {
        <app-load-failed [of]="card" />
      } @else {
        <app-label-rows class="card" [rows]="rows" [record]="card.value()" />
      }
    </ion-content>
    @if (card.value(); as card) {
      <ion-footer class="actions">
        <button class="button primary" (click)="isChanging.set(true)">修改车牌</button>
      </ion-footer>
      <app-plate-change
        [hidden]="!isChanging()"
        [card]="card"
        [captions]="captions"
        (cancelled)="isChanging.set(false)"
        (applied)="leave()"
      />
    }
  `,
})
export class CradInfoPage {
  readonly id = input('');
  private readonly cards = inject(ParkingCardsService);
  private readonly stack = inject(PageStack);

  protected readonly card = recordOf(this.id, (id) => this.cards.getCardInfo(id));
  protected readonly isChanging = signal(false);
  protected readonly captions = { old: '车牌号: ', new: '修改后车牌号: ', placeholder: '修改后车牌号' };
  protected readonly rows: LabelRow<ParkingCard>[] = [
    { label: '车牌号码', key: 'carNumber' },
    { label: '车主姓名', key: 'ownerName' },
    { label: '卡片号码', key: 'cardNo' },
    { label: '卡片类型', key: 'cardType' },
    { label: '手机号码', key: 'phoneNo' },
    { label: '性别', key: 'sex', codes: DictConstants.SEX, missing: '' },
    { label: '身份证号码', key: 'identityNo' },
    { label: '车辆型号', key: 'carModel' },
    { label: '车辆颜色', key: 'carColor' },
  ];

  ionViewWillEnter() {
    this.card.load();
  }

  protected leave() {
    this.isChanging.set(false);
    void this.stack.pop();
  }
}
