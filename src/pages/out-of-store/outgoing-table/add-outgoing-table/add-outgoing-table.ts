import { Component, inject, input } from '@angular/core';
import { map } from 'rxjs';
import { codeToLabel } from '@/kit/code-label';
import { DictConstants } from '@/kit/dict-constants';
import { Loaded } from '@/kit/loaded';
import { successful } from '@/kit/replies';
import { PageStack } from '@/navigation/page-stack';
import { LinesLook } from '@/widgets/document-lines/lines-look';
import { FieldRow } from '@/widgets/field-rows/field-rows';
import { OutgoingOrderForm } from '../../outgoing-order-form';
import {
  NewOutgoingOrder,
  OutgoingOrder,
  OutgoingOrderLine,
  OutgoingOrderService,
} from '../../outgoing-order.service';

const { deliveredDocType1, deliveredDocTypeSelect } = DictConstants;

/** The form for an outgoing order that is written by hand, and for changing any that is not confirmed yet. */
@Component({
  selector: 'page-add-outgoing-table',
  imports: [OutgoingOrderForm],
  template: `
    <app-outgoing-order-form
      [pageTitle]="id() ? '编辑出库单' : '新增出库单'"
      [known]="id() ? order : undefined"
      [rows]="rows"
      [lines]="id() ? undefined : lines"
      [edit]="edit"
      [add]="add"
      [save]="save"
    />
  `,
})
export class AddOutgoingTable {
  /** The order to change. Without it the form creates a new one. */
  readonly id = input<string>();
  private readonly service = inject(OutgoingOrderService);
  private readonly stack = inject(PageStack);

  /** All that the form takes over of the order. The date starts at the current time. */
  protected readonly order = new Loaded(() =>
    this.service.get(this.id() ?? '').pipe(
      successful,
      map((order) => order && { docType: order.docType, remark: order.remark, itemList: order.itemList }),
    ),
  );
  protected readonly rows: FieldRow<OutgoingOrder>[] = [
    {
      key: 'docType',
      label: '出库类型',
      codes: deliveredDocTypeSelect,
      // Orders that were created elsewhere may have a type that is not offered here.
      text: (type) => codeToLabel(type, deliveredDocType1),
      replaceOnly: true,
    },
  ];
  protected readonly lines: Partial<LinesLook<OutgoingOrderLine>> = {
    rows: [{ label: '当前库存', key: 'currentNum' }],
  };

  protected readonly add = () => this.stack.openModal('AddOutgoingTableDetail', {});
  protected readonly edit = (line: OutgoingOrderLine) =>
    this.stack.openModal('AddOutgoingTableDetail', { line, isEdit: !!this.id() });

  protected readonly save = (order: NewOutgoingOrder) => {
    const id = this.id();
    // An existing order is confirmed on the page that shows it.
    if (id) return this.service.edit({ ...order, id });
    return order.attachments ? this.service.addAndAudit(order) : this.service.add(order);
  };
}
