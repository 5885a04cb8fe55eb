import { Component, computed, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { recordOf } from '@/kit/loaded';
import { closingStep } from '@/navigation/closing-step';
import { PageStack } from '@/navigation/page-stack';
import { LabelRow, LabelRows } from '@/widgets/label-rows/label-rows';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { MenuItem, MoreMenu } from '@/widgets/more-menu/more-menu';
import { PageHeader } from '@/widgets/page-header/page-header';
import { entryStates, sexOf } from '../entry-form';
import { EntryManageService, StoredEntry } from '../entry-manage.service';

/** A planned entry in full, and what can still be done with it. */
@Component({
  selector: 'page-entry-manage-toview',
  imports: [IonContent, LabelRows, LoadFailed, MoreMenu, PageHeader],
  template: `
    <ion-header pageTitle="查看">
      @if (menu().length) {
        <app-more-menu [items]="menu()" />
      }
    </ion-header>
    <ion-content>
      <app-load-failed [of]="entry" />
      @if (entry.value(); as record) {
        <app-label-rows class="card" [rows]="rows()" [record]="record" />
      }
    </ion-content>
  `,
})
export class EntryManageToviewPage {
  readonly id = input('');
  private readonly service = inject(EntryManageService);
  private readonly stack = inject(PageStack);
  private readonly close = closingStep();

  protected readonly entry = recordOf(this.id, (id) => this.service.entryManageGet(id));
  private readonly status = computed(() => String(this.entry.value()?.status));
  protected readonly menu = computed((): MenuItem[] => {
    const id = this.id();
    if (!this.entry.value() || this.status() === '1') return [];
    const remove = { label: '删除', act: () => this.remove() };
    if (this.status() !== '0') return [remove];
    return [
      { label: '编辑', act: () => this.stack.push('EntryManageEditPage', { id }) },
      { label: '确认入职', act: () => this.stack.push('EntryManageConfirmPage', { id }) },
      { label: '放弃入职', act: () => this.stack.push('EntryManageGiveupPage', { id }) },
      remove,
    ];
  });
  protected readonly rows = computed((): LabelRow<StoredEntry>[] => [
    { label: '姓名', key: 'personnelName' },
    { label: '手机号码', key: 'phone' },
    { label: '所属公司', key: 'companyName' },
    { label: '性别', text: ({ sex }) => sexOf(sex) },
    { label: '部门', key: 'deptName' },
    { label: '职位', key: 'positionName' },
    { label: '预计入职日期', key: 'expectedEntryDate', as: 'day' },
    { label: '实际入职日期', key: 'actualEntryDate', as: 'day' },
    { label: '试用期工资(元)', key: 'trialSalary' },
    { label: '转正工资(元)', key: 'wages' },
    { label: '状态', key: 'status', codes: entryStates },
    ...(this.status() === '2' ? [{ label: '放弃入职原因', key: 'giveUpEntryReason' } as const] : []),
    { label: '备注', key: 'remark' },
  ]);

  ionViewWillEnter() {
    this.entry.load();
  }

  private remove() {
    const title = this.entry.value()?.personnelName;
    void this.close({ question: '是否删除', title, request: this.service.deleteObj(this.id()) });
  }
}
