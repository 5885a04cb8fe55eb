/*
 * Shows one position for reading: labelled rows first, then one section for each of its two HTML
 * texts. The id input picks the record, entering the view requests it, and the rows, sections and
 * menu wait for the loaded value. The menu leads to the edit page or deletes the position by the
 * same id.
 */
import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { recordOf } from '@/kit/loaded';
import { PageStack } from '@/navigation/page-stack';
import { LabelRow, LabelRows } from '@/widgets/label-rows/label-rows';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { MoreMenu } from '@/widgets/more-menu/more-menu';
import { PageHeader } from '@/widgets/page-header/page-header';
import { ServerHtml } from '@/widgets/server-html/server-html';
import { recordMenu } from '../record-menu';
import { PositionRecord, SectoralStructureService } from '../sectoral-structure.service';

/**
 * An empty text gets the "暂无数据" placeholder instead of a card, each section on its own: a position
 * with duties but no conditions shows one of each.
 */
@Component({
  selector: 'page-sectoral-structure-detail-position',
  imports: [IonContent, LabelRows, LoadFailed, MoreMenu, PageHeader, ServerHtml],
  template: `
    <ion-header pageTitle="查看职位">
      @if (position.value()) {
        <app-more-menu [items]="menu" />
      }
    </ion-header>
    <ion-content>
      @if (position.value(); as position) {
        <app-label-rows class="card" missing="" [rows]="rows" [record]="position" />
        @for (text of texts; track text.key) {
          <h2 class="section-title">{{ text.label }}</h2>
          @if (position[text.key]) {
            <div class="card" [serverHtml]="position[text.key]"></div>
          } @else {
            <div class="empty-state"><img src="assets/global/noneData.svg" alt="" />暂无数据</div>
          }
        }
      }
      <app-load-failed [of]="position" />
    </ion-content>
  `,
})
export class SectoralStructureDetailPositionPage {
  readonly id = input('');
  private readonly structure = inject(SectoralStructureService);
  private readonly stack = inject(PageStack);

  protected readonly position = recordOf(this.id, (id) => this.structure.getPositionDetail(id));
  protected readonly rows: LabelRow<PositionRecord>[] = [
    { label: '职位名称', key: 'roleName' },
    { label: '所属部门', key: 'deptName' },
    { label: '职位描述', key: 'remark' },
  ];
  /**
   * The "as const" keeps the keys as literal types, so position[text.key] is known to be a string
   * field of the record; a key widened to string could not index it.
   */
  protected readonly texts = [
    { label: '任职要求', key: 'conditions' },
    { label: '职责', key: 'duty' },
  ] as const;
  protected readonly menu = recordMenu({
    name: () => this.position.value()?.roleName,
    edit: () => this.stack.push('SectoralStructureAddPositionPage', { editId: this.id() }),
    remove: () => this.structure.delPosition(this.id()),
  });

  /**
   * A new request on each entry brings in what was changed on the edit page while this one lay
   * below it.
   */
  ionViewWillEnter() {
    this.position.load();
  }
}
