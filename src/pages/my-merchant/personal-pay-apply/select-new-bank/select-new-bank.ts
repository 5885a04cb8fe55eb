/*
 * Lists bank branches in a modal, lets the user filter them and hands the chosen one to the page
 * that opened it. The picker holds how a branch is drawn, filtered and requested, and a confirmed
 * choice goes to `choose`, which closes the modal or keeps it open with an alert.
 */
import { Component, inject } from '@angular/core';
import { ListPicker } from '@/components/list-picker/list-picker';
import { Picker } from '@/components/list-picker/picker';
import { ModalRef } from '@/navigation/modal-ref';
import { Dialogs } from '@/providers/dialogs';
import { BankBranch, BranchFilter, PayApplyService } from '../pay-apply.service';

/** Chooses the branch of the bank that a settlement card is from. */
@Component({
  selector: 'page-select-new-bank',
  imports: [ListPicker],
  template: `<app-list-picker pageTitle="选择银行" [picker]="picker" (confirm)="choose($event)" />`,
})
export class SelectNewBank {
  readonly modal = inject<ModalRef<Partial<BankBranch>>>(ModalRef);
  private readonly applications = inject(PayApplyService);
  private readonly dialogs = inject(Dialogs);
  protected readonly picker = new Picker<BankBranch, BranchFilter>({
    id: 'id',
    name: 'bankName',
    // Names that are null become '', so that the word "null" does not appear in the note.
    note: ({ subbranchName, provinceName, cityName }) =>
      `${subbranchName ?? ''}\n所在省份:${provinceName ?? ''}  所在城市:${cityName ?? ''}`,
    filter: [
      { text: '银行名称', key: 'bankName', type: 'text' },
      { text: '支行名称', key: 'subbranchName', type: 'text' },
      { text: '省份城市', key: 'regionLike', type: 'text' },
    ],
    endText: '--------亲,没有更多信息了--------',
    // A fixed order by `id` keeps the pages consistent, so that a branch is not repeated or
    // skipped between them.
    request: (page, map) => this.applications.payBankSubbranchList({ ...page, sort: 'id', dir: 'asc', map }),
  });

  ionViewWillEnter() {
    this.picker.list.refresh();
  }

  /** Nothing can be paid to a branch without its code. */
  protected choose(branch: Partial<BankBranch>) {
    // Only a branch with an `id` is checked for its code. One without an `id` closes the modal as
    // it is.
    if (branch.id && !branch.subbranchCode) void this.dialogs.alert('该支行没有联行号，请选择其他支行');
    else this.modal.close(branch);
  }
}
