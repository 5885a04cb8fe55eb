import { Component, inject } from '@angular/core';
import { ListPicker } from '@/components/list-picker/list-picker';
import { Picker } from '@/components/list-picker/picker';
import { ModalRef } from '@/navigation/modal-ref';
import { BankBranch, BranchFilter, PayApplyService } from '../pay-apply.service';

/** Chooses the branch of the bank that a settlement card is from. */
@Component({
  selector: 'page-select-new-bank',
  imports: [ListPicker],
  template: `<app-list-picker pageTitle="选择银行" [picker]="picker" (confirm)="modal.close($event)" />`,
})
export class SelectNewBank {
  readonly modal = inject<ModalRef<Partial<BankBranch>>>(ModalRef);
  private readonly applications = inject(PayApplyService);
  protected readonly picker = new Picker<BankBranch, BranchFilter>({
    id: 'id',
    name: 'bankName',
    note: ({ subbranchName, provinceName, cityName }) =>
      `${subbranchName}\n所在省份:${provinceName ?? ''}  所在城市:${cityName ?? ''}`,
    filter: [
      { text: '银行名称', key: 'bankName', type: 'text' },
      { text: '支行名称', key: 'subbranchName', type: 'text' },
      { text: '省份城市', key: 'regionLike', type: 'text' },
    ],
    endText: '--------亲,没有更多信息了--------',
    request: (page, map) => this.applications.payBankSubbranchList({ ...page, sort: 'id', dir: 'asc', map }),
  });

  ionViewWillEnter() {
    this.picker.list.refresh();
  }
}
