import { Component, input } from '@angular/core';
import { FieldRow } from '@/widgets/field-rows/field-rows';
import { PageHeader } from '@/widgets/page-header/page-header';
import { RecordForm } from '@/widgets/record-form/record-form';
import { entryForm, knownRows } from '../entry-form';
import { EntryManageRecord } from '../entry-manage.service';

/** Records that somebody will not join, and why. */
@Component({
  selector: 'page-entry-manage-giveup',
  imports: [PageHeader, RecordForm],
  template: `
    <ion-header pageTitle="放弃入职" />
    <app-record-form
      button="放弃入职"
      [cards]="cards"
      [form]="entry.form"
      [record]="entry.record"
      [question]="entry.question"
      [save]="entry.save"
      [saved]="entry.saved"
    />
  `,
})
export class EntryManageGiveupPage {
  readonly id = input('');
  protected readonly entry = entryForm({
    id: this.id,
    asked: ['giveUpEntryReason'],
    question: '是否放弃入职',
    save: (service, entry) => service.giveUpEntry(entry),
  });
  protected readonly cards: FieldRow<EntryManageRecord>[][] = [
    [...Object.values(knownRows), { key: 'giveUpEntryReason', label: '放弃入职原因' }],
  ];
}
