/*
 * Shows the warehouses in a list and closes the modal page with the one that was confirmed.
 */
import { Component, inject } from '@angular/core';
import { ListPicker } from '@/components/list-picker/list-picker';
import { Picker } from '@/components/list-picker/picker';
import { ModalRef } from '@/navigation/modal-ref';
import { MaterialService, WarehouseRecord } from '../material.service';

/** Picks a warehouse. */
@Component({
  selector: 'page-stock-select',
  imports: [ListPicker],
  template: `<app-list-picker pageTitle="选择仓库" [picker]="picker" (confirm)="modal.close($event)" />`,
})
export class StockSelectPage {
  readonly modal = inject<ModalRef<Partial<WarehouseRecord>>>(ModalRef);
  private readonly service = inject(MaterialService);

  protected readonly picker = new Picker<WarehouseRecord>({
    id: 'id',
    name: 'stockName',
    details: [
      { label: '管理员', key: 'managerUserName' },
      { label: '地址', key: 'address' },
    ],
    endText: '',
    // The call takes no page, unlike `request` in the picker for suppliers: the warehouses are
    // asked for in a single call.
    requestAll: () => this.service.listWareHouse(),
  });

  /**
   * The picker gets its first rows through this call, and fresh ones on each later entry.
   */
  ionViewWillEnter() {
    this.picker.list.refresh();
  }
}
