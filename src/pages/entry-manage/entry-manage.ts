import { Component, inject, signal } from '@angular/core';
import { FilterButton } from '@/components/filter-button/filter-button';
import { SearchControl } from '@/components/search-content/search-control';
import { knownLabel } from '@/kit/code-label';
import { PagedList } from '@/kit/paged-list';
import { PageStack } from '@/navigation/page-stack';
import { DataDictService } from '@/providers/data-dict-service';
import { AddButton } from '@/widgets/add-button/add-button';
import { LabelRow, LabelRows } from '@/widgets/label-rows/label-rows';
import { ListContent } from '@/widgets/list-content/list-content';
import { PageHeader } from '@/widgets/page-header/page-header';
import { SlideTitles } from '@/widgets/slides/slide-titles';
import { Slides } from '@/widgets/slides/slides';
import { StatusMark, marksOf } from '@/widgets/status-mark/status-mark';
import { entryStates } from './entry-form';
import {
  EntryFilter,
  EntryManageService,
  RegistrationFilter,
  RegistrationSummary,
  StoredEntry,
} from './entry-manage.service';

/** The planned entries of new employees, and their registrations. */
@Component({
  selector: 'page-entry-manage',
  imports: [AddButton, FilterButton, LabelRows, ListContent, PageHeader, SlideTitles, Slides, StatusMark],
  templateUrl: './entry-manage.html',
})
export class EntryManagePage {
  private readonly service = inject(EntryManageService);
  private readonly dictionary = inject(DataDictService);
  protected readonly stack = inject(PageStack);
  protected readonly selected = signal(0);

  protected readonly entries = new PagedList<StoredEntry, EntryFilter>(
    (page, filter) => this.service.entryManageList(page, filter),
    {
      filter: {
        personnelName: null,
        companyName: null,
        deptName: null,
        positionName: null,
        phone: null,
        sex: null,
      },
    },
  );
  protected readonly entryControls: SearchControl<EntryFilter>[] = [
    { text: '入职人员', type: 'text', key: 'personnelName' },
    { text: '所属公司', type: 'text', key: 'companyName' },
    { text: '部门', type: 'text', key: 'deptName' },
    { text: '职位', type: 'text', key: 'positionName' },
    { text: '手机号码', type: 'text', key: 'phone' },
    {
      text: '性别',
      type: 'selectonly',
      key: 'sex',
      options: [
        { code: '0', label: '男' },
        { code: '1', label: '女' },
      ],
    },
  ];
  protected readonly marks = marksOf(entryStates, { 0: 'accent', 1: 'good', 2: 'warn' });
  protected readonly entryRows: LabelRow<StoredEntry>[] = [
    { label: '部门', key: 'deptName' },
    { label: '职位', key: 'positionName' },
    { label: '电话', key: 'phone' },
    { label: '预计入职时间', key: 'expectedEntryDate', as: 'day' },
  ];

  protected readonly registrations = new PagedList<RegistrationSummary, RegistrationFilter>(
    (page, filter) => this.service.getPersonList(page, filter),
    { filter: { name: null, phone: null } },
  );
  protected readonly registrationControls: SearchControl<RegistrationFilter>[] = [
    { text: '姓名', type: 'text', key: 'name' },
    { text: '手机号', type: 'text', key: 'phone' },
  ];
  protected readonly registrationRows: LabelRow<RegistrationSummary>[] = [
    { label: '性别', text: ({ gender }) => (String(gender) === '1' ? '男' : '女') },
    { label: '电话', key: 'phone' },
    { label: '毕业院校', key: 'graduationSchool' },
    { label: '专业', key: 'major' },
  ];

  ionViewWillEnter() {
    this.entries.refresh();
    this.registrations.refresh();
  }

  protected educationOf({ education }: RegistrationSummary) {
    return knownLabel(education, this.dictionary.getDataDicts('education')) || '-';
  }

  protected add() {
    void this.stack.push(this.selected() ? 'EntryRegisterAddPage' : 'EntryManageAddPage');
  }
}
