import { Component, computed, inject, input } from '@angular/core';
import { FormBuilder } from '@angular/forms';
import { unitLabel } from '@/components/material-line/material-labels';
import { codeToLabel } from '@/kit/code-label';
import { CustomValidators } from '@/kit/custom-validators';
import { utcText } from '@/kit/dates';
import { DictConstants } from '@/kit/dict-constants';
import { Written, unsaved } from '@/kit/erp-document';
import { recordOf } from '@/kit/loaded';
import { PageStack } from '@/navigation/page-stack';
import { docDateField } from '@/widgets/document-lines/doc-date-field';
import { DocumentLines } from '@/widgets/document-lines/document-lines';
import { LinesLook } from '@/widgets/document-lines/lines-look';
import { FieldRow } from '@/widgets/field-rows/field-rows';
import { PageHeader } from '@/widgets/page-header/page-header';
import { RecordForm } from '@/widgets/record-form/record-form';
import { ReceiptService, StorageOrder, StorageOrderLine } from '../receipt.service';

const { everyLine, integer, required, someLine } = CustomValidators;
const { receiptDocTypeArr, receiptDocTypeArrSelect } = DictConstants;

/** The form for a storage order, new or changed. */
@Component({
  selector: 'page-storage-order-add',
  imports: [DocumentLines, PageHeader, RecordForm],
  template: `
    <ion-header [pageTitle]="id() ? '编辑入库单' : '新增入库单'" />
    <app-record-form
      button="保存"
      [cards]="cards"
      [form]="form"
      [record]="known()"
      [save]="save"
      [further]="id() ? undefined : intoStock"
    >
      <app-document-lines [control]="form.controls.itemList" [look]="lines" [edit]="edit" [add]="add" />
    </app-record-form>
  `,
})
export class StorageOrderAddPage {
  /** The order to change. Without it the form creates a new one. */
  readonly id = input<string>();
  private readonly service = inject(ReceiptService);
  private readonly stack = inject(PageStack);

  private readonly order = recordOf(this.id, (id) => this.service.getReceipt(id));
  protected readonly known = computed(() => (this.id() ? this.order : undefined));

  protected readonly form = inject(FormBuilder).nonNullable.group({
    docDate: [utcText(new Date()) as StorageOrder['docDate'], required],
    docType: ['' as StorageOrder['docType'], required],
    remark: '' as StorageOrder['remark'],
    itemList: [
      [] as readonly StorageOrderLine[],
      [
        someLine,
        everyLine<StorageOrderLine>('itemNum', required, integer),
        everyLine<StorageOrderLine>('materialCode', required),
        everyLine<StorageOrderLine>('stockName', required),
      ],
    ],
  });
  protected readonly cards: FieldRow<StorageOrder>[][] = [
    [
      docDateField,
      {
        key: 'docType',
        label: '入库类型',
        codes: receiptDocTypeArrSelect,
        // Orders that were created elsewhere may have a type that is not offered here.
        text: (type) => codeToLabel(type, receiptDocTypeArr),
      },
      { key: 'remark', label: '备注', as: 'area' },
    ],
  ];
  protected readonly lines: LinesLook<StorageOrderLine> = {
    caption: '收料单明细',
    rows: [
      { label: '物料编码', key: 'materialCode' },
      { label: '物料名称', key: 'materialName' },
      { label: '入库仓库', key: 'stockName' },
      { label: '入库数量', key: 'itemNum' },
    ],
    folded: [unitLabel()],
    sums: [{ label: '总数量', of: ({ itemNum }) => itemNum }],
  };

  protected readonly edit = (line: StorageOrderLine) =>
    this.stack.openModal('StorageOrderAddMaterialPage', { line });
  protected readonly add = () => this.stack.openModal('StorageOrderAddMaterialPage', {});

  protected readonly save = () => this.service[this.id() ? 'editReceipt' : 'addReceipt'](this.written());
  protected readonly intoStock = {
    button: '保存并入库',
    save: () => this.service.addAndAuditReceipt(this.written()),
  };

  private written(): Written<StorageOrder> {
    const { docDate, itemList, ...entered } = this.form.getRawValue();
    return {
      ...unsaved,
      ...this.order.value(),
      // Not sent: the order may have been approved since it was loaded.
      auditStatus: undefined,
      ...entered,
      docDate: utcText(docDate),
      itemList: [...itemList],
    };
  }
}
