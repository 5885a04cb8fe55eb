import { Component, computed, input, output } from '@angular/core';
import { ErpDocument } from '@/kit/erp-document';
import { EmptyValuePipe } from '@/pipes/empty-value';
import { LabelRow, LabelRows } from '@/widgets/label-rows/label-rows';
import { MaterialName } from '@/widgets/material-name/material-name';
import { Marks, StatusMark } from '@/widgets/status-mark/status-mark';

/** What a list shows of its documents below their numbers and materials. */
export interface DocumentLook<Document> {
  rows: readonly LabelRow<Document>[];
  /** The field of the lines with the quantity; `itemNum` when left out. */
  quantity?: 'amount';
  /** The marks for `docStatus`. When left out, the card shows the approval instead. */
  progress?: Marks;
}

const approvals: Marks = {
  0: { text: '审核中', tone: 'warn' },
  1: { text: '审批通过', tone: 'good' },
  2: { text: '审批不通过', tone: 'bad' },
  5: { text: '已撤回', tone: 'bad' },
};

/** A document in a list. A tap anywhere but on another button opens it. */
@Component({
  selector: 'app-document-card',
  imports: [EmptyValuePipe, LabelRows, MaterialName, StatusMark],
  template: `
    @let document = this.document();
    <header class="card-head">
      <h2>
        <button (click)="open.emit()">{{ document.docCode | emptyValue }}</button>
      </h2>
      <app-status-mark [marks]="look().progress ?? approvals" [code]="state()" />
    </header>
    <div class="pair">
      <span>物料名称</span>
      <material-name [dataSource]="document.itemList" [number]="look().quantity ?? 'itemNum'" />
    </div>
    <app-label-rows [rows]="look().rows" [record]="document" />
  `,
  host: { class: 'card' },
})
export class DocumentCard<Document extends ErpDocument> {
  readonly document = input.required<Document>();
  readonly look = input.required<DocumentLook<Document>>();
  readonly open = output();
  protected readonly approvals = approvals;
  protected readonly state = computed(() => {
    const { auditStatus, docStatus } = this.document();
    return this.look().progress ? docStatus : auditStatus;
  });
}
