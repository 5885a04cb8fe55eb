import { Component, input } from '@angular/core';
import { PageHeader } from '@/widgets/page-header/page-header';
import { RecordForm } from '@/widgets/record-form/record-form';
import { entryForm } from '../entry-form';
import { plannedFields, plannedRows } from '../planned-rows';

@Component({
  selector: 'page-entry-manage-edit',
  imports: [PageHeader, RecordForm],
  template: `
    <ion-header pageTitle="编辑入职人员" />
    <app-record-form
      button="保存"
      [cards]="cards"
      [form]="entry.form"
      [record]="entry.record"
      [question]="entry.question"
      [save]="entry.save"
      [saved]="entry.saved"
    />
  `,
})
export class EntryManageEditPage {
  readonly id = input('');
  protected readonly entry = entryForm({
    id: this.id,
    asked: plannedFields,
    question: '是否保存',
    save: (service, entry) => service.editEntryManage(entry),
  });
  protected readonly cards = plannedRows(this.entry);
}
