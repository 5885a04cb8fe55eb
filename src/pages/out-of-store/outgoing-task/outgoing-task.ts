/*
 * Shows the outgoing work in two lists, one of applications and one of totals by material. Each
 * list has its own paging and its own service, and only the applications can be filtered. Both are
 * reloaded whenever the page is about to appear, so an order made on a page above shows its effect
 * on return.
 */
import { Component, inject, signal } from '@angular/core';
import { DocumentCard, DocumentLook } from '@/components/document-list/document-card';
import { FilterButton } from '@/components/filter-button/filter-button';
import { unitLabel } from '@/components/material-line/material-labels';
import { SearchControl } from '@/components/search-content/search-control';
import { DictConstants } from '@/kit/dict-constants';
import { DocumentFilter } from '@/kit/erp-document';
import { PagedList } from '@/kit/paged-list';
import { PageStack } from '@/navigation/page-stack';
import { EmptyValuePipe } from '@/pipes/empty-value';
import { AppConfigService } from '@/providers/app-config-service';
import { DataDictService } from '@/providers/data-dict-service';
import { LabelRow, LabelRows } from '@/widgets/label-rows/label-rows';
import { ListContent } from '@/widgets/list-content/list-content';
import { PageHeader } from '@/widgets/page-header/page-header';
import { SlideTitles } from '@/widgets/slides/slide-titles';
import { Slides } from '@/widgets/slides/slides';
import { MaterialStatsRow, MaterialStatsService } from '../material-stats.service';
import { outgoingMarks } from '../outgoing-marks';
import { PickApplication, PickApplicationService } from '../pick-application.service';

const { docStatusArr1, docTypeArr1 } = DictConstants;

/** What has to go out, by application and by material. */
@Component({
  selector: 'page-outgoing-task',
  imports: [
    DocumentCard,
    EmptyValuePipe,
    FilterButton,
    LabelRows,
    ListContent,
    PageHeader,
    SlideTitles,
    Slides,
  ],
  templateUrl: './outgoing-task.html',
})
export class OutgoingTask {
  private readonly applications = inject(PickApplicationService);
  private readonly statistics = inject(MaterialStatsService);
  private readonly dictionary = inject(DataDictService);
  private readonly user = inject(AppConfigService).user;
  protected readonly stack = inject(PageStack);
  protected readonly selected = signal(0);

  /**
   * The user's filter goes to entryManageList, which adds the conditions for an open task after
   * it. A filter can therefore narrow the list but cannot bring in applications outside those
   * conditions.
   */
  protected readonly tasks = new PagedList<PickApplication, DocumentFilter>((page, filter) =>
    this.applications.entryManageList(page, filter),
  );
  protected readonly controls: SearchControl<DocumentFilter>[] = [
    { text: '单据编号', type: 'text', key: 'docCode' },
    { text: '单据日期', type: 'rangepicker' },
    { text: '出库状态', type: 'selectonly', key: 'docStatus', options: docStatusArr1 },
    { text: '单据类型', type: 'selectonly', key: 'docType', options: docTypeArr1 },
  ];
  /**
   * The codes for the use come from a function, so the dictionary is asked when the row needs it
   * and not while the page is being built. The document types are a constant and are given
   * directly.
   */
  protected readonly look: DocumentLook<PickApplication> = {
    rows: [
      { label: '单据类型', key: 'docType', codes: docTypeArr1 },
      { label: '单据日期', key: 'docDate', as: 'day' },
      { label: '用途', key: 'useWayCode', codes: () => this.dictionary.getDataDicts('USEWAY') },
    ],
    progress: outgoingMarks,
  };

  /**
   * The enterprise is read from the user signal at each request, so a later page or a refresh uses
   * the one active at that moment. Without an active enterprise an empty id is sent.
   */
  protected readonly materials = new PagedList<MaterialStatsRow>((page) =>
    this.statistics.getPersonList(page, this.user().activeEnterpriseId ?? ''),
  );
  protected readonly materialRows: LabelRow<MaterialStatsRow>[] = [
    { label: '物料名称', key: 'materialName' },
    unitLabel(),
    { label: '待出库数量', key: 'remNumSum' },
    { label: '当前库存数量', key: 'currentNumSum' },
  ];

  /**
   * Both lists are refreshed whichever one is selected, because one outgoing order can change the
   * open applications as well as the material totals.
   */
  ionViewWillEnter() {
    this.tasks.refresh();
    this.materials.refresh();
  }
}
