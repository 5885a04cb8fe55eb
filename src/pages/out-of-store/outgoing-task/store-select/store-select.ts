/*
 * Offers the stock records of one material in a paged picker and closes the modal with the
 * confirmed one, which the opener receives as its result. The materialId input has to be set by
 * the opener.
 */
import { Component, inject, input } from '@angular/core';
import { ListPicker } from '@/components/list-picker/list-picker';
import { Picker } from '@/components/list-picker/picker';
import { StockRecord } from '@/kit/erp-document';
import { ModalRef } from '@/navigation/modal-ref';
import { OutgoingOrderService } from '../../outgoing-order.service';

/** Picks one of the warehouses that hold a material. */
@Component({
  selector: 'page-store-select',
  imports: [ListPicker],
  template: `<app-list-picker pageTitle="选择仓库" [picker]="picker" (confirm)="modal.close($event)" />`,
})
export class StoreSelect {
  readonly materialId = input('');
  readonly modal = inject<ModalRef<Partial<StockRecord>>>(ModalRef);
  private readonly service = inject(OutgoingOrderService);

  protected readonly picker = new Picker<StockRecord>({
    id: 'stockId',
    name: 'stockName',
    // Only a missing number shows a dash; a stock of 0 is shown as 0.
    note: ({ currentNum }) => `库存：${currentNum ?? '-'}`,
    details: [
      { label: '管理员', key: 'managerUserName' },
      { label: '地址', key: 'address' },
    ],
    request: (page) => this.service.getMaterial(page, this.materialId()),
  });

  /**
   * The picker's list is loaded here, once materialId is available.
   */
  ionViewWillEnter() {
    this.picker.list.refresh();
  }
}
