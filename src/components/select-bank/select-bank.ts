/*
 * Shows the banks of a fixed list, narrows them by a word in their label, and closes the modal
 * with the entry whose code is selected.
 */
import { Component, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonFooter } from '@ionic/angular/ion-footer';
import { BankList } from '@/kit/bank-list';
import { CodeLabel } from '@/kit/code-label';
import { ModalRef } from '@/navigation/modal-ref';
import { Icon } from '@/widgets/icon/icon';
import { PageHeader } from '@/widgets/page-header/page-header';

/** Picks a bank. Returns its entry of the list, or nothing when none was tapped. */
@Component({
  selector: 'page-select-bank',
  imports: [Icon, IonContent, IonFooter, PageHeader],
  templateUrl: './select-bank.html',
  styleUrl: './select-bank.scss',
})
export class SelectBankPage {
  readonly modal = inject<ModalRef<CodeLabel<string>>>(ModalRef);
  protected readonly banks = signal(BankList);
  protected readonly selectedCode = signal('');

  protected search(word: string) {
    this.banks.set(BankList.filter(({ label }) => label.includes(word)));
  }

  protected confirm() {
    // Looks in the full list, not in `banks`, so a choice still counts after a later search has
    // hidden it. Without a matching code, `find` gives undefined.
    this.modal.close(BankList.find(({ code }) => code === this.selectedCode()));
  }
}
