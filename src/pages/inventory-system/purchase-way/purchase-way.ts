/*
 * Shows the suppliers in a list and closes the modal page with the one that was confirmed. A
 * button leads to the form for a supplier that is not in the list yet.
 */
import { Component, inject } from '@angular/core';
import { ListPicker } from '@/components/list-picker/list-picker';
import { Picker } from '@/components/list-picker/picker';
import { ModalRef } from '@/navigation/modal-ref';
import { PageStack } from '@/navigation/page-stack';
import { AddButton } from '@/widgets/add-button/add-button';
import { MaterialService, SupplierRecord } from '../material.service';

/** Picks a supplier. */
@Component({
  selector: 'page-purchase-way',
  imports: [AddButton, ListPicker],
  template: `
    <app-list-picker pageTitle="选择采购渠道" [picker]="picker" (confirm)="modal.close($event)">
      <app-add-button (click)="stack.push('PurchaseWayAddPage')" />
    </app-list-picker>
  `,
})
export class PurchaseWayPage {
  /**
   * What `close` is given goes to the page that opened this one. The form for purchase orders
   * reads `id`, `supplierName` and `vatTaxRate` from it.
   */
  readonly modal = inject<ModalRef<Partial<SupplierRecord>>>(ModalRef);
  protected readonly stack = inject(PageStack);
  private readonly service = inject(MaterialService);

  protected readonly picker = new Picker<SupplierRecord>({
    id: 'id',
    name: 'supplierName',
    details: [
      { label: '增值税税率', key: 'vatTaxRate' },
      { label: '纳税人识别号', key: 'taxpayerIdentificationNumber' },
      { label: '开户银行', key: 'depositBank' },
      { label: '银行账号', key: 'bankNumber' },
    ],
    request: (page) => this.service.getSupplier(page),
  });

  /**
   * Loads the list on each entry, as nothing else here asks for it.
   */
  ionViewWillEnter() {
    this.picker.list.refresh();
  }
}
