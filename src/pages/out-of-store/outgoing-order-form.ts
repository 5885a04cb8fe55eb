import { Component, computed, inject, input, signal } from '@angular/core';
import { FormBuilder, ValidatorFn } from '@angular/forms';
import { Observable } from 'rxjs';
import { quantityAndCost, totalsOf } from '@/components/material-line/applied-lines';
import { materialLabels } from '@/components/material-line/material-labels';
import { AttachmentRecord } from '@/kit/attachment';
import { CustomValidators } from '@/kit/custom-validators';
import { Loaded } from '@/kit/loaded';
import { Outcome, Success, rowsIn } from '@/kit/replies';
import { CheckTipsService } from '@/providers/check-tips-service';
import { ToastMessageService } from '@/providers/toast-message-service';
import { docDateField } from '@/widgets/document-lines/doc-date-field';
import { DocumentLines } from '@/widgets/document-lines/document-lines';
import { LinesLook } from '@/widgets/document-lines/lines-look';
import { FieldRow } from '@/widgets/field-rows/field-rows';
import { PageHeader } from '@/widgets/page-header/page-header';
import { RecordForm } from '@/widgets/record-form/record-form';
import { TqUploadComponent } from '@/widgets/tq-upload/tq-upload';
import { NewOutgoingOrder, OutgoingOrder, OutgoingOrderLine } from './outgoing-order.service';
import { SignedForm } from './signed-form';

const { required, integer, everyLine } = CustomValidators;
/** Every line with a quantity needs a warehouse. This error has a tip of its own. */
const hasWarehouses: ValidatorFn = ({ value }) =>
  rowsIn<OutgoingOrderLine>(value as OutgoingOrderLine[]).some(
    ({ itemNum, stockName }) => Number(itemNum) && !stockName,
  )
    ? { warehouse: true }
    : null;

/** The form for an outgoing order. With photos of the signed form the materials can be booked out at once. */
@Component({
  selector: 'app-outgoing-order-form',
  imports: [DocumentLines, PageHeader, RecordForm, SignedForm, TqUploadComponent],
  template: `
    <ion-header [pageTitle]="pageTitle()" />
    <app-record-form
      button="保存"
      [further]="leaving()"
      [cards]="cards()"
      [form]="form"
      [record]="known()"
      [save]="keep"
    >
      <app-signed-form [photos]="photos()" />
      <tq-upload class="card" (uploadSuccess)="append($event)" />
      <app-document-lines [control]="form.controls.itemList" [look]="look()" [edit]="edit()" [add]="add()" />
    </app-record-form>
  `,
  host: { style: 'display: contents' },
})
export class OutgoingOrderForm {
  readonly pageTitle = input.required<string>();
  /** What the form starts with, if anything. */
  readonly known = input<Loaded<Partial<OutgoingOrder>>>();
  /** The fields of the header beside the date and the remark. */
  readonly rows = input<readonly FieldRow<OutgoingOrder>[]>([]);
  /** What is shown and added up of the lines beside their quantities and costs. */
  readonly lines = input<Partial<LinesLook<OutgoingOrderLine>>>();
  readonly edit = input.required<(line: OutgoingOrderLine) => Promise<OutgoingOrderLine | undefined>>();
  /** Left out where no lines can be added. */
  readonly add = input<() => Promise<OutgoingOrderLine | undefined>>();
  /** Sends the order, with `attachments` when the materials are booked out at once. */
  readonly save = input.required<(order: NewOutgoingOrder) => Observable<Outcome>>();
  /** Runs after a save that booked the materials out. Without it the same follows as after any other save. */
  readonly left = input<() => unknown>();
  private readonly toasts = inject(ToastMessageService);

  protected readonly photos = signal<readonly AttachmentRecord[]>([]);
  protected readonly form = inject(FormBuilder).nonNullable.group({
    docDate: [new Date().toISOString() as OutgoingOrder['docDate'], required],
    docType: ['' as OutgoingOrder['docType'], required],
    remark: '' as OutgoingOrder['remark'],
    itemList: [
      [] as readonly OutgoingOrderLine[],
      [everyLine<OutgoingOrderLine>('itemNum', required, integer), hasWarehouses],
    ],
  });
  protected readonly cards = computed((): FieldRow<OutgoingOrder>[][] => [
    [docDateField, ...this.rows(), { key: 'remark', label: '备注', as: 'area' }],
  ]);
  private readonly material = materialLabels();
  protected readonly look = computed((): LinesLook<OutgoingOrderLine> => ({
    caption: '出库单明细',
    rows: [
      ...this.material,
      { label: '出库仓库', key: 'stockName', missing: '未选择' },
      ...(this.lines()?.rows ?? []),
      { label: '数量', key: 'itemNum' },
      { label: '单价', key: 'price' },
      { label: '小计', key: 'subCost' },
    ],
    sums: [...(this.lines()?.sums ?? []), ...quantityAndCost],
  }));

  constructor() {
    inject(CheckTipsService).setCustomTips(this.form.controls.itemList, 'warehouse:请选择出库仓库');
  }

  protected readonly keep = () => this.save()(this.order());
  protected readonly leaving = computed(() => ({
    button: '保存并出库',
    isAllowed: () => this.isSigned(),
    save: () => this.save()({ ...this.order(), attachments: [...this.photos()] }),
    saved: this.left(),
  }));

  protected append({ object }: Success<AttachmentRecord[]>) {
    this.photos.update((photos) => [...photos, ...rowsIn(object)]);
  }

  private isSigned() {
    if (!this.photos().length) this.toasts.showInfoString('请上传领用确认签字表');
    return this.photos().length > 0;
  }

  private order(): NewOutgoingOrder {
    const order = this.form.getRawValue();
    const itemList = [...rowsIn(order.itemList)];
    return { ...order, itemList, ...totalsOf(itemList) };
  }
}
