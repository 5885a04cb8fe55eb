/*
 * Lists buttons that each open one modal, and shows as JSON what the modal resolved to. A click
 * passes the entry to `open`, which awaits the entry's own function and puts the answer into
 * `result`. The search and the row editor are driven by the control lists above the class; the
 * other entries name a modal for the page stack and hand it parameters. Only the search keeps its
 * answer for the next opening, in `filter`.
 */
import { JsonPipe } from '@angular/common';
import { Component, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { SearchControl, editRow, openSearch } from '@/components/search-content/search-control';
import { DictConstants } from '@/kit/dict-constants';
import { FilterMap } from '@/kit/replies';
import { PageStack } from '@/navigation/page-stack';
import { PageHeader } from '@/widgets/page-header/page-header';

interface OrderFilter {
  docNo: string;
  phone: string;
  auditStatus: number;
  storeId: string;
  urgent: boolean;
  timeFrom: string;
  timeTo: string;
  docType: string;
  startYearMonth: string;
}

/**
 * The type ties each key to a field of `OrderFilter`, so a renamed field has to be renamed here
 * too. The options of `storeId` have property names of their own, which `code` and `value` point
 * to. The range picker is the one entry without a key.
 */
const orderControls: SearchControl<OrderFilter>[] = [
  { key: 'docNo', text: '单据编号', type: 'text' },
  { key: 'auditStatus', text: '审批状态', type: 'selectonly', options: DictConstants.auditStatusArr },
  { text: '申请日期', type: 'rangepicker' },
  {
    key: 'storeId',
    text: '仓库',
    type: 'customSelectonly',
    code: 'storeId',
    value: 'storeName',
    options: [
      { storeId: 'store-1', storeName: '滨江一号仓' },
      { storeId: 'store-2', storeName: '钱塘智慧谷办公用品及低值易耗品周转仓' },
    ],
  },
  { key: 'urgent', text: '是否加急', type: 'radio', show: false },
  { key: 'phone', text: '联系电话', type: 'tel', show: false, fold: true },
  { key: 'startYearMonth', text: '开始年月', type: 'monthpicker', show: false },
];

interface Schooling {
  school: string;
  major: string;
  startTime: string;
  endTime: string;
}

/**
 * The keys are tied to `Schooling` in the same way. `school` is marked read-only, and the row
 * below comes with a value for it.
 */
const schoolingControls: SearchControl<Schooling>[] = [
  { key: 'school', text: '学校', type: 'text', readonly: true },
  { key: 'major', text: '专业', type: 'text' },
  { key: 'startTime', text: '开始时间', type: 'startTime' },
  { key: 'endTime', text: '结束时间', type: 'endTime' },
];

/** The pickers that open as modals, and their results. */
@Component({
  selector: 'page-pickers',
  imports: [IonContent, JsonPipe, PageHeader],
  template: `
    <ion-header pageTitle="Pickers" />
    <ion-content>
      @for (picker of pickers; track picker.name) {
        <button class="card" (click)="open(picker)">{{ picker.name }}</button>
      }
      <output class="card">{{ result() | json }}</output>
    </ion-content>
  `,
})
export class PickersExhibit {
  private readonly stack = inject(PageStack);
  /**
   * The 0 is a real value to filter by, not a missing one, so it must not be tested by truthiness.
   */
  private filter: FilterMap<OrderFilter> = { auditStatus: 0 };
  private schooling: FilterMap<Schooling> = { school: '浙江大学', startTime: '2016-09-01' };
  private range = { startTime: '', endTime: '' };

  /**
   * The modals answer with different shapes, so the type stays `unknown`; the template only prints
   * it.
   */
  protected readonly result = signal<unknown>(undefined);
  /**
   * The template tracks the entries by `name`, so names have to be unique. The functions are
   * arrows and read the fields of this page when they are clicked, not when the list is built.
   */
  protected readonly pickers: { name: string; open: () => Promise<unknown> }[] = [
    {
      name: 'filter',
      // A search that resolves to null or undefined leaves the previous filter in place, while an
      // empty object replaces it. The assignment is also the value returned, so `result` shows the
      // filter now in force: after a first search without an answer that is still auditStatus 0.
      open: async () =>
        (this.filter = (await openSearch(this.stack, orderControls, this.filter)) ?? this.filter),
    },
    {
      name: 'row',
      // The answer goes to `result` alone and is not assigned to `schooling`, so the next opening
      // is handed the same object again.
      open: () => editRow(this.stack, schoolingControls, this.schooling),
    },
    { name: 'person', open: () => this.stack.openModal('ShareUser', {}) },
    { name: 'persons', open: () => this.stack.openModal('ShareUser', { isMultiple: true }) },
    { name: 'department', open: () => this.stack.openModal('ModalDepartmentPage', { deptRadio: true }) },
    { name: 'departments', open: () => this.stack.openModal('ModalDepartmentPage', {}) },
    { name: 'plate', open: () => this.stack.openModal('Plates', { plates: '浙A12345' }) },
    { name: 'bank', open: () => this.stack.openModal('SelectBankPage', {}) },
    {
      name: 'region',
      open: () => this.stack.openModal('RegionWheel', { value: '' }, { transition: 'modal-from-bottom' }),
    },
    {
      name: 'days',
      // `range` is passed as the value to start from. As with the row, the answer is not assigned
      // back to it.
      open: () =>
        this.stack.openModal(
          'TimeScreeningPage',
          { type: '充值时间', searchValue: this.range },
          { transition: 'modal-from-bottom' },
        ),
    },
  ];

  /**
   * Taking `open` out of its entry loses the entry as `this`, which works because the functions
   * are arrows bound to the page.
   */
  protected async open({ open }: (typeof this.pickers)[number]) {
    // The signal is set only once the modal has resolved. Until then, and if the promise rejects,
    // the previous result stays on the page.
    this.result.set(await open());
  }
}
