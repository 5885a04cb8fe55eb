/*
 * Shows one department for reading, with a menu to edit or delete it. The id input picks the
 * record, and entering the view loads it through the service. The rows, the text on the
 * department's function and the menu all read that one loaded value, so none of them appears until
 * it is there, while the load-failed widget watches the loader itself.
 */
import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { recordOf } from '@/kit/loaded';
import { PageStack } from '@/navigation/page-stack';
import { EmptyValuePipe } from '@/pipes/empty-value';
import { LabelRow, LabelRows } from '@/widgets/label-rows/label-rows';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { MoreMenu } from '@/widgets/more-menu/more-menu';
import { PageHeader } from '@/widgets/page-header/page-header';
import { recordMenu } from '../record-menu';
import { DepartmentRecord, SectoralStructureService } from '../sectoral-structure.service';

/**
 * Inside the block that declares "as department", the name means the loaded record and hides the
 * class field; outside it, as for app-load-failed, it is the loader.
 */
@Component({
  selector: 'page-sectoral-structure-detail-department',
  imports: [EmptyValuePipe, IonContent, LabelRows, LoadFailed, MoreMenu, PageHeader],
  template: `
    <ion-header pageTitle="查看部门">
      @if (department.value()) {
        <app-more-menu [items]="menu" />
      }
    </ion-header>
    <ion-content>
      @if (department.value(); as department) {
        <app-label-rows class="card" [rows]="rows" [record]="department" />
        <h2 class="section-title">部门职能</h2>
        @if (department.deptFunction) {
          <p class="card text">{{ department.deptFunction | emptyValue }}</p>
        } @else {
          <div class="empty-state"><img src="assets/global/noneData.svg" alt="" />暂无数据</div>
        }
      }
      <app-load-failed [of]="department" />
    </ion-content>
  `,
  styles: `
    .text {
      white-space: pre-line;
      overflow-wrap: anywhere;
    }
  `,
})
export class SectoralStructureDetailDepartmentPage {
  readonly id = input('');
  private readonly structure = inject(SectoralStructureService);
  private readonly stack = inject(PageStack);

  protected readonly department = recordOf(this.id, (id) => this.structure.getDeptDetail(id));
  protected readonly rows: LabelRow<DepartmentRecord>[] = [
    { label: '部门名称', key: 'deptName' },
    { label: '部门主管', key: 'changerName' },
    { label: '上级部门', key: 'parentName' },
    { label: '电话', key: 'phone' },
    { label: '传真', key: 'fax' },
    { label: '备注', key: 'remark' },
  ];
  /**
   * The callbacks read the record and the id only when they are called, so the menu can be built
   * once, before anything is loaded.
   */
  protected readonly menu = recordMenu({
    name: () => this.department.value()?.deptName,
    edit: () => this.stack.push('SectoralStructureAddDepartmentPage', { editId: this.id() }),
    remove: () => this.structure.delDept(this.id()),
  });

  /**
   * Ionic calls this on each entry, also on the way back from the edit page, so the record is
   * requested again after a change.
   */
  ionViewWillEnter() {
    this.department.load();
  }
}
