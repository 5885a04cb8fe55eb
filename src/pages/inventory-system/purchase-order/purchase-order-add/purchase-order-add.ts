/*
 * Lets the user create, edit or modify a purchase order and sends the result to the server. The
 * `type` input picks the title and the service method, and decides whether a stored order is
 * handed to the form. Lines are entered on a modal page of their own, and picking a supplier sets
 * the tax rate that lines added afterwards start with. On saving, the stored order, the fields of
 * the form and a freshly summed cost are merged into one object.
 */
import { Component, computed, inject, input } from '@angular/core';
import { FormBuilder } from '@angular/forms';
import { EMPTY } from 'rxjs';
import { materialLabels } from '@/components/material-line/material-labels';
import { CustomValidators } from '@/kit/custom-validators';
import { dateText, today } from '@/kit/dates';
import { unsaved } from '@/kit/erp-document';
import { recordOf } from '@/kit/loaded';
import { sumOf } from '@/kit/money';
import { rowsIn } from '@/kit/replies';
import { PageStack } from '@/navigation/page-stack';
import { ToastMessageService } from '@/providers/toast-message-service';
import { docDateField } from '@/widgets/document-lines/doc-date-field';
import { DocumentLines } from '@/widgets/document-lines/document-lines';
import { LinesLook } from '@/widgets/document-lines/lines-look';
import { FieldRow } from '@/widgets/field-rows/field-rows';
import { PageHeader } from '@/widgets/page-header/page-header';
import { RecordForm } from '@/widgets/record-form/record-form';
import { SupplierRecord } from '../../material.service';
import { PurchaseOrder, PurchaseOrderLine, PurchaseOrderService } from '../../purchase-order.service';

const { required, integer, everyLine } = CustomValidators;

/**
 * `as const` keeps each `save` a literal type, so that `this.service[...]` is checked against the
 * methods of the service. As a plain string it could not index the service.
 */
const ways = {
  add: { title: '新增采购订单', save: 'addPurchaseOrder' },
  edit: { title: '编辑采购订单', save: 'editPurchaseOrder' },
  modify: { title: '变更采购订单', save: 'modifyPurchaseOrder' },
} as const;

/** The server keeps these fields itself. An old `docStatus` would undo what has arrived since the order was loaded. */
const unsent = { docStatus: undefined, delTag: undefined, excetionRecord: undefined, extStr: undefined };

/** The form for a purchase order, new or changed. */
@Component({
  selector: 'page-purchase-order-add',
  imports: [DocumentLines, PageHeader, RecordForm],
  template: `
    <ion-header [pageTitle]="way().title" />
    <app-record-form button="保存" [cards]="cards" [form]="form" [record]="known()" [save]="save">
      <app-document-lines [control]="form.controls.itemList" [look]="lines" [edit]="edit" [add]="add" />
    </app-record-form>
  `,
})
export class PurchaseOrderAddPage {
  /** The order to change, and whether it was rejected or approved. Without them the form creates a new one. */
  readonly id = input<string>();
  readonly type = input<'edit' | 'modify'>();
  private readonly service = inject(PurchaseOrderService);
  private readonly stack = inject(PageStack);
  private readonly toasts = inject(ToastMessageService);

  /**
   * Without a `type` the page acts as 'add', even if an `id` is given.
   */
  protected readonly way = computed(() => ways[this.type() ?? 'add']);
  private readonly order = recordOf(this.id, (id) => this.service.getPurchaseOrder(id));
  /**
   * Undefined for a new order, so the form gets no record and `save` has no stored fields to
   * spread.
   */
  protected readonly known = computed(() => (this.type() ? this.order : undefined));
  /** The tax rate of the supplier that was picked on this page. New lines start with it. */
  private usualRate: SupplierRecord['vatTaxRate'] = 0;

  /**
   * The casts give the controls the types of the order's fields, which are wider than those of the
   * start values. `supplierName` has no row of its own: it is shown in the row of `supplierId`. An
   * empty list of lines is dealt with in `save`.
   */
  protected readonly form = inject(FormBuilder).nonNullable.group({
    supplierId: ['' as PurchaseOrder['supplierId'], required],
    supplierName: '' as PurchaseOrder['supplierName'],
    docDate: [today() as PurchaseOrder['docDate'], required],
    remark: '' as PurchaseOrder['remark'],
    itemList: [[] as readonly PurchaseOrderLine[], everyLine<PurchaseOrderLine>('amount', required, integer)],
    deliveryDate: [today() as PurchaseOrder['deliveryDate'], required],
    docType: ['buy' as PurchaseOrder['docType'], required],
  });
  protected readonly cards: FieldRow<PurchaseOrder>[][] = [
    [
      {
        key: 'supplierId',
        label: '采购渠道',
        pick: () => this.pickSupplier(),
        // The control holds the id, but the user sees the name. Both must therefore change
        // together, as they do in `pickSupplier`.
        text: () => this.form.controls.supplierName.value ?? '',
        tip: '请采购渠道',
        replaceOnly: true,
      },
      docDateField,
      { ...docDateField, key: 'deliveryDate', label: '交货日期', placeholder: '点击选择交货日期' },
      {
        key: 'docType',
        label: '源单类型',
        as: 'radio',
        codes: [
          { code: 'buy', label: '购货' },
          { code: 'returned', label: '退货' },
        ],
        tip: '请源单类型',
      },
      { key: 'remark', label: '备注', as: 'area' },
    ],
  ];
  protected readonly lines: LinesLook<PurchaseOrderLine> = {
    caption: '采购订单明细',
    rows: [...materialLabels(), { label: '数量', key: 'amount' }],
    folded: [
      { label: '税率', key: 'rate' },
      { label: '成交单价', key: 'price' },
      { label: '成交含税单价', key: 'priceRate' },
      { label: '成交总价', key: 'total' },
      { label: '备注', key: 'remark' },
    ],
    sums: [
      { label: '总数量', of: ({ amount }) => amount },
      { label: '合计', of: ({ total }) => total },
    ],
  };

  /**
   * Old and new lines go through the same modal page. A new one is just a line that has nothing
   * but a rate.
   */
  protected readonly edit = (line: PurchaseOrderLine) =>
    this.stack.openModal('PurchaseOrderAddMaterialPage', { line });
  /**
   * A missing or empty rate becomes 0. When a stored order is changed, new lines also start with 0
   * until a supplier is picked on this page.
   */
  protected readonly add = () => this.edit({ rate: this.usualRate || 0 });

  protected readonly save = () => {
    // The dates and the lines are taken out because they are converted below. The other fields are
    // sent as the form holds them.
    const { docDate, deliveryDate, itemList, ...fields } = this.form.getRawValue();
    const lines = rowsIn(itemList);
    // `EMPTY` completes without a value, so an order without lines sends no request and the
    // message tells the user why.
    if (!lines.length) {
      this.toasts.showInfoString('请添加采购订单明细');
      return EMPTY;
    }
    // Adds the totals stored in the lines, which include tax: lines of 33.90 and 5.65 cost 39.55
    // together.
    const cost = sumOf(lines, ({ total }) => total);
    // The order of the spreads matters, since later fields win. The stored order replaces the
    // defaults, `unsent` then blanks what the server keeps, and the values of the form come after
    // both. `receivingNum` is blanked in the lines too, and JSON leaves out fields that are
    // undefined.
    return this.service[this.way().save]({
      ...unsaved,
      preferentialMoney: 0,
      preferentialRate: 0,
      ...this.known()?.value(),
      ...unsent,
      ...fields,
      docDate: dateText(docDate),
      deliveryDate: dateText(deliveryDate),
      itemList: lines.map((line) => ({ ...line, receivingNum: undefined })),
      cost,
      preferentialedMoney: cost,
    });
  };

  private async pickSupplier() {
    const supplier = await this.stack.openModal('PurchaseWayPage', {});
    // Closing the modal page without a choice keeps the supplier and the rate as they were.
    if (!supplier) return;
    const { id = '', supplierName = '', vatTaxRate } = supplier;
    // Kept beside the form because the rate is not a field of the order. Lines that are already in
    // the list keep their own rate.
    this.usualRate = vatTaxRate;
    this.form.patchValue({ supplierId: id, supplierName });
  }
}
