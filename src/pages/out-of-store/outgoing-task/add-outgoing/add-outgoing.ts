/*
 * Turns the lines of an application into a new outgoing order and lets the user adjust them before
 * saving. The lines are loaded by the application's id, mapped by leaving and given to the shared
 * order form, which calls back to edit a line, to save and to leave. Saving adds the totals and
 * the reference to the application, so id, docCode and docType have to come from the page that
 * opens this one.
 */
import { Component, inject, input } from '@angular/core';
import { map } from 'rxjs';
import { Loaded } from '@/kit/loaded';
import { costOf, sumOf } from '@/kit/money';
import { rowsIn, successful } from '@/kit/replies';
import { PageStack } from '@/navigation/page-stack';
import { ToastMessageService } from '@/providers/toast-message-service';
import { LinesLook } from '@/widgets/document-lines/lines-look';
import { dueOf } from '../../outgoing-limits';
import { OutgoingOrderForm } from '../../outgoing-order-form';
import { NewOutgoingOrder, OutgoingOrderLine, OutgoingOrderService } from '../../outgoing-order.service';
import { PickApplication, PickApplicationLine, PickApplicationService } from '../../pick-application.service';

/** Creates an outgoing order from an approved application. It starts with all that has not gone out yet. */
@Component({
  selector: 'page-add-outgoing',
  imports: [OutgoingOrderForm],
  template: `
    <app-outgoing-order-form
      [pageTitle]="title() ?? '生成出库单'"
      [known]="order"
      [lines]="lines"
      [edit]="edit"
      [save]="save"
      [left]="left"
    />
  `,
})
export class AddOutgoing {
  readonly title = input<string>();
  /** The application, by its id, number and type. */
  readonly id = input('');
  readonly docCode = input<PickApplication['docCode']>();
  readonly docType = input<PickApplication['docType']>();
  private readonly service = inject(OutgoingOrderService);
  private readonly applications = inject(PickApplicationService);
  private readonly stack = inject(PageStack);
  private readonly toasts = inject(ToastMessageService);

  /**
   * Only the items are requested, as the header fields needed later arrive as inputs. An empty
   * reply passes through without being mapped.
   */
  protected readonly order = new Loaded(
    () =>
      this.applications.queryList(this.id()).pipe(
        successful,
        map((lines) => lines && { docType: 'DELIVERED_PICK', itemList: lines.map(leaving) }),
      ),
    this.id,
  );
  protected readonly lines: Partial<LinesLook<OutgoingOrderLine>> = {
    rows: [
      { label: '当前库存', key: 'currentNum' },
      { label: '申请数量', key: 'applyItemNum' },
      { label: '已出库存', key: 'pickedNum' },
    ],
    sums: [
      { label: '总申请', of: ({ applyItemNum }) => applyItemNum },
      { label: '总出库', of: ({ pickedNum }) => pickedNum },
    ],
  };

  /**
   * isEdit is not passed, so the detail page also shows the current stock.
   */
  protected readonly edit = (line: OutgoingOrderLine) => this.stack.openModal('AddOutgoingDetail', { line });

  protected readonly save = (order: NewOutgoingOrder) => {
    // The detail page sets stock to one record or null, while leaving sets an empty list. Wrapping
    // and flattening makes a list of each: a record r becomes [r], null becomes [], and a list
    // stays as it is.
    const itemList = rowsIn(order.itemList).map((line) => ({ ...line, stock: [line.stock ?? []].flat() }));
    // An order with attachments goes through addAndAudit, one without through add. The fields
    // after the spread replace those of the same name in the order, so the totals always come from
    // the lines being sent.
    return this.service[order.attachments ? 'addAndAudit' : 'add']({
      ...order,
      itemList,
      applyItemNumTotal: sumOf(itemList, ({ applyItemNum }) => applyItemNum),
      pickedNumTotal: sumOf(itemList, ({ pickedNum }) => pickedNum),
      pickId: this.id(),
      refDocId: this.id(),
      refDocCode: this.docCode(),
      refDocType: this.docType(),
    });
  };

  /** Returns to the list of tasks, since this one may be finished. */
  protected readonly left = async () => {
    this.toasts.showInfo('C00002');
    await this.stack.popTo('OutgoingTask');
  };
}

/** Makes a line of the order from one of the application, with the quantity that has not gone out yet. */
function leaving(asked: PickApplicationLine): OutgoingOrderLine {
  // The application's itemNum becomes applyItemNum here, because itemNum on an order line means
  // the quantity to send out now. With 10 asked for, applyItemNum is 10 and itemNum is what dueOf
  // leaves after pickedNum.
  const { id, itemNum: applyItemNum, pickedNum, price } = asked;
  const { materialId, materialCode, materialName, materialGenre, models, unitCode } = asked;
  const { stockId, stockName, currentNum, delTag, excetionRecord, extStr, token } = asked;
  // The subtotal below is based on this quantity, not on the one asked for.
  const itemNum = dueOf({ applyItemNum, pickedNum });
  return {
    id,
    refDocItemId: id,
    materialId,
    materialCode,
    materialName,
    materialGenre,
    models,
    unitCode,
    price,
    applyItemNum,
    pickedNum,
    itemNum,
    subCost: costOf(itemNum, price),
    stockId,
    stockName,
    currentNum,
    stock: [],
    serialNumbers: [],
    fixedAssets: [],
    delTag,
    excetionRecord,
    extStr,
    token,
  };
}
