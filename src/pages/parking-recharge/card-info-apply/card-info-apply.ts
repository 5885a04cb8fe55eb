import { Component, inject } from '@angular/core';
import { FilterButton } from '@/components/filter-button/filter-button';
import { SearchControl } from '@/components/search-content/search-control';
import { DictConstants } from '@/kit/dict-constants';
import { PagedList } from '@/kit/paged-list';
import { PageStack } from '@/navigation/page-stack';
import { AddButton } from '@/widgets/add-button/add-button';
import { ListContent } from '@/widgets/list-content/list-content';
import { PageHeader } from '@/widgets/page-header/page-header';
import { ApplicationCard } from '../application-card/application-card';
import { ApplicationFilter, MonthCardApplication, ParkingCardsService } from '../parking-cards.service';

const controls: SearchControl<ApplicationFilter>[] = [
  { type: 'text', text: '车主姓名', key: 'ownerName' },
  { type: 'text', text: '所属公司', key: 'companyName' },
  { type: 'text', text: '手机号码', key: 'phoneNo' },
  { type: 'text', text: '车牌号码', key: 'carNumber' },
  { type: 'selectonly', text: '申请状态', key: 'applyStatus', options: DictConstants.APPLYSTATUS },
];

/** The company's applications for monthly parking cards, and the way to a new one. */
@Component({
  selector: 'page-card-info-apply',
  imports: [AddButton, ApplicationCard, FilterButton, ListContent, PageHeader],
  template: `
    <ion-header pageTitle="月卡申请">
      <app-filter-button [list]="list" [controls]="controls" />
      <app-add-button (click)="add()" />
    </ion-header>
    <ion-content [pagedList]="list" endText="--------亲,没有更多信息了--------" [endFrom]="1">
      @for (application of list.rows(); track application.id) {
        <button class="card" [application]="application" (click)="open(application)"></button>
      }
    </ion-content>
  `,
})
export class CardInfoApplyPage {
  private readonly cards = inject(ParkingCardsService);
  private readonly stack = inject(PageStack);

  protected readonly controls = controls;
  protected readonly list = new PagedList<MonthCardApplication, ApplicationFilter>(
    (page, map) => this.cards.getCardNumberList({ ...page, sort: 'createTime', dir: 'desc', map }),
    { filter: { ownerName: null, companyName: null, phoneNo: null, carNumber: null, applyStatus: null } },
  );

  ionViewWillEnter() {
    this.list.refresh();
  }

  protected open({ id }: MonthCardApplication) {
    void this.stack.push('CardInfoApplyViewPage', { id });
  }

  protected add() {
    void this.stack.push('CardInfoApplyAddPage');
  }
}
