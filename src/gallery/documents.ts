/*
 * Shows one purchasing application as a full document view, as a card and as lines that can be
 * edited. The view gets it through `document`, which loads when the page is about to enter, while
 * the card and the form control use the constant directly and don't wait for it. Taps on the card,
 * the menu and the link leave a word in `told`, which the page prints.
 */
import { Component, signal } from '@angular/core';
import { FormControl } from '@angular/forms';
import { delay, of } from 'rxjs';
import { DocumentCard, DocumentLook } from '@/components/document-list/document-card';
import { quantityAndCost } from '@/components/material-line/applied-lines';
import { AppliedLine, PurchasingApplication } from '@/kit/erp-document';
import { Loaded } from '@/kit/loaded';
import { DocumentLines } from '@/widgets/document-lines/document-lines';
import { LinesLook } from '@/widgets/document-lines/lines-look';
import { DocumentView } from '@/widgets/document-view/document-view';
import { LabelRow } from '@/widgets/label-rows/label-rows';

const line = (materialName: string, itemNum: number, price: number): AppliedLine => ({
  materialName,
  itemNum,
  price,
});
/**
 * Quantity times price gives 9.345 and 5360, together 5369.345 for 9 pieces, so there is half a
 * cent for the sums to deal with. The second name is long enough to wrap.
 */
const application: PurchasingApplication = {
  id: '1',
  docCode: 'CGSQ202605040001',
  docDate: '2026-05-04',
  refDocCode: 'CGDD202605020007',
  auditStatus: 1,
  docStatus: 1,
  itemList: [
    line('六类网线', 7, 1.335),
    line('会议室用高清无线投屏器（含 HDMI 与 Type-C 转接线、遥控器及壁挂支架）', 2, 2680),
  ],
};

/** A document in full; between its header and its lines, how lists show it and how its lines are written. */
@Component({
  selector: 'page-documents',
  imports: [DocumentCard, DocumentLines, DocumentView],
  template: `
    <app-document-view
      pageTitle="Documents"
      [document]="document"
      [actions]="actions"
      [rows]="rows"
      [lines]="lines"
    >
      <app-document-card [document]="application" [look]="look" (open)="told.set('card')" />
      <app-document-card [document]="{ id: '2', auditStatus: 3 }" [look]="{ rows }" />
      <output class="card">{{ told() }}</output>
      <app-document-lines [control]="control" [look]="lines" [edit]="edit" [add]="add" />
    </app-document-view>
  `,
})
export class DocumentsExhibit {
  protected readonly application = application;
  /**
   * The delay of 300 ms leaves time to see the view before its document has arrived.
   */
  protected readonly document = new Loaded(() => of(application).pipe(delay(300)));
  protected readonly told = signal('');
  protected readonly actions = [{ label: '编辑', act: () => this.told.set('menu') }];
  protected readonly rows: LabelRow<PurchasingApplication>[] = [
    { label: '单据日期', key: 'docDate', as: 'day' },
    { label: '源单编号', key: 'refDocCode', open: () => this.told.set('link') },
  ];
  /**
   * Has to stay below `rows`: class fields are set in the order in which they are written, and
   * `this.rows` would still be undefined further up.
   */
  protected readonly look: DocumentLook<PurchasingApplication> = {
    rows: this.rows,
    progress: { 1: { text: '部分出库', tone: 'accent' } },
  };
  protected readonly lines: LinesLook<AppliedLine> = {
    caption: '明细',
    rows: [{ label: '物料名称', key: 'materialName' }],
    folded: [{ label: '单价', key: 'price' }],
    sums: quantityAndCost,
  };
  /**
   * With `nonNullable`, a reset brings back these lines instead of null.
   */
  protected readonly control = new FormControl<readonly AppliedLine[]>(application.itemList ?? [], {
    nonNullable: true,
  });
  /**
   * Resolves to the changed field alone, not to a whole line: 7 becomes 8. `Number` keeps a
   * quantity that is held as text from being joined, as "7" + 1 would give "71".
   */
  protected readonly edit = ({ itemNum }: AppliedLine) => Promise.resolve({ itemNum: Number(itemNum) + 1 });
  /**
   * In floating point 3 × 0.1 is 0.30000000000000004, so adding this line shows whether the sums
   * are rounded.
   */
  protected readonly add = () => Promise.resolve(line('抽纸', 3, 0.1));

  /**
   * Ionic calls this before each entry, so coming back to the page loads the document again.
   */
  ionViewWillEnter() {
    this.document.load();
  }
}
