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

/** Writes an outgoing order by hand, or changes one that is not confirmed yet. */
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
  /** The order to be changed; without it a new one is written. */
  readonly id = input<string>();
  private readonly service = inject(OutgoingOrderService);
  private readonly stack = inject(PageStack);

  /** All that the form takes over: its date begins anew. */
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
      // An order may have a type that nobody can choose.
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
    // A stored order is confirmed where it is viewed.
    if (id) return this.service.edit({ ...order, id });
    return order.attachments ? this.service.addAndAudit(order) : this.service.add(order);
  };
}
