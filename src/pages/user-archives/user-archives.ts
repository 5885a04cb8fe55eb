/*
 * Shows employee archives as removable cards and leads on to adding one or opening one by its id.
 * The paged list is the state that everything shares: the filter button receives it, the template
 * draws its rows, and both entering the page and the removal's callback refresh it. The data
 * dictionary supplies the status marks and the options of the filters, so these are derived in
 * computed signals instead of being fixed when the page is built.
 */
import { Component, computed, inject } from '@angular/core';
import { FilterButton } from '@/components/filter-button/filter-button';
import { SearchControl } from '@/components/search-content/search-control';
import { PagedList } from '@/kit/paged-list';
import { WorkInformation } from '@/kit/work-information';
import { PageStack } from '@/navigation/page-stack';
import { DataDictService } from '@/providers/data-dict-service';
import { AddButton } from '@/widgets/add-button/add-button';
import { LabelRow, LabelRows } from '@/widgets/label-rows/label-rows';
import { ListContent } from '@/widgets/list-content/list-content';
import { PageHeader } from '@/widgets/page-header/page-header';
import { RemovableRow } from '@/widgets/removable-row/removable-row';
import { StatusMark, marksOf } from '@/widgets/status-mark/status-mark';
import { archiveRemoval } from './archive-removal';
import { ArchiveFilter, UserArchivesService } from './user-archives.service';

/** The archives of a company's employees. */
@Component({
  selector: 'page-user-archives',
  imports: [AddButton, FilterButton, LabelRows, ListContent, PageHeader, RemovableRow, StatusMark],
  template: `
    <ion-header pageTitle="员工档案">
      <app-filter-button [list]="list" [controls]="controls()" />
      <app-add-button (click)="stack.push('UserArchivesAddPage')" />
    </ion-header>
    <ion-content [pagedList]="list" emptyPicture="assets/global/nobill.svg">
      @for (employee of list.rows(); track employee.id) {
        <app-removable-row (remove)="remove(employee.id, employee.name)">
          <button class="card" (click)="stack.push('UserArchivesDetailPage', { id: employee.id })">
            <div class="card-head">
              <h2>{{ employee.name }}</h2>
              <app-status-mark [marks]="marks()" [code]="employee.status" />
            </div>
            <app-label-rows [rows]="rows" [record]="employee" missing="" />
          </button>
        </app-removable-row>
      }
    </ion-content>
  `,
})
export class UserArchivesPage {
  private readonly archives = inject(UserArchivesService);
  private readonly dictionary = inject(DataDictService);
  protected readonly stack = inject(PageStack);
  /**
   * The list supplies the page and the filter for each request, so this page keeps no paging or
   * filter state of its own.
   */
  protected readonly list = new PagedList<WorkInformation, ArchiveFilter>((page, filter) =>
    this.archives.getPositiveList(page, filter),
  );
  /**
   * The list is looked up when the callback runs, not when the removal is set up.
   */
  protected readonly remove = archiveRemoval(() => this.list.refresh());

  /**
   * The keys are status codes and object keys are case-sensitive: `Internship` needs its capital,
   * while the other codes are all lower case.
   */
  protected readonly marks = computed(() =>
    marksOf(this.dictionary.getDataDicts('staff_status'), {
      incumbency: 'good',
      Internship: 'warn',
      probation_period: 'warn',
      suspension: 'bad',
      quit: 'bad',
    }),
  );
  /**
   * The codes of the employee type are a function, so the dictionary is read when the row asks for
   * them and not once during construction.
   */
  protected readonly rows: LabelRow<WorkInformation>[] = [
    { label: '部门', key: 'deptName' },
    { label: '职位', key: 'positionName' },
    { label: '入职时间', key: 'entryTime', as: 'day' },
    { label: '员工类型', key: 'employeeType', codes: () => this.dictionary.getDataDicts('staff_type') },
  ];
  /**
   * Each key has to be a field of `ArchiveFilter`. The status and type options are read inside the
   * computed signal, which lets them follow any signal that the dictionary reads.
   */
  protected readonly controls = computed((): SearchControl<ArchiveFilter>[] => [
    { type: 'text', text: '工号', key: 'jobNumber' },
    { type: 'text', text: '姓名', key: 'name' },
    { type: 'text', text: '手机号', key: 'phone', show: false },
    { type: 'text', text: '主部门', key: 'deptName', show: false },
    { type: 'text', text: '职位', key: 'positionName', show: false },
    {
      type: 'selectonly',
      text: '员工状态',
      key: 'status',
      options: this.dictionary.getDataDicts('staff_status'),
      show: false,
    },
    {
      type: 'selectonly',
      text: '员工类型',
      key: 'employeeType',
      options: this.dictionary.getDataDicts('staff_type'),
      show: false,
    },
  ]);

  /**
   * Ionic calls this on each entry, also on the way back from a page pushed on top, when the
   * component is not constructed again. Without it an archive added or changed there would be
   * missing or outdated here.
   */
  ionViewWillEnter() {
    this.list.refresh();
  }
}
