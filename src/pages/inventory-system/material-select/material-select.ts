/*
 * Lets the user pick one material from a paged list and closes the modal with what was confirmed.
 * The picker holds the list, its search and its filters, and gets its pages through the material
 * service.
 */
import { Component, inject } from '@angular/core';
import { ListPicker } from '@/components/list-picker/list-picker';
import { Picker } from '@/components/list-picker/picker';
import { unitLabel } from '@/components/material-line/material-labels';
import { MaterialRecord } from '@/kit/erp-document';
import { ModalRef } from '@/navigation/modal-ref';
import { MaterialFilter, MaterialService } from '../material.service';

/** Picks a material from the master data. */
@Component({
  selector: 'page-material-select',
  imports: [ListPicker],
  template: `<app-list-picker pageTitle="选择物料信息" [picker]="picker" (confirm)="modal.close($event)" />`,
})
export class MaterialSelectPage {
  readonly modal = inject<ModalRef<Partial<MaterialRecord>>>(ModalRef);
  private readonly service = inject(MaterialService);

  protected readonly picker = new Picker<MaterialRecord, MaterialFilter>({
    id: 'id',
    name: 'materialName',
    details: [
      { label: '所属类别', key: 'materialTypeName' },
      { label: '物料编码', key: 'materialCode' },
      unitLabel(),
      { label: '单价', key: 'price' },
    ],
    search: { key: 'materialName', placeholder: '请输入物料信息名称' },
    filter: [
      { text: '物料名称', type: 'text', key: 'materialName' },
      { text: '物料编码', type: 'text', key: 'materialCode' },
      { text: '所属类别', type: 'text', key: 'materialTypeName' },
      { text: '采购负责人', type: 'text', key: 'purchaseUserName' },
    ],
    // The quick search and the first filter share the key `materialName`, so both mean the same
    // entry of the filter that arrives here.
    request: (page, filter) => this.service.getMaterial(page, filter),
  });

  /**
   * Nothing else on this page starts the list, so the first page is requested on creation.
   */
  constructor() {
    this.picker.list.refresh();
  }
}
