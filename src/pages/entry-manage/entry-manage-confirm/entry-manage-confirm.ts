import { Component, input } from '@angular/core';
import { FieldRow } from '@/widgets/field-rows/field-rows';
import { PageHeader } from '@/widgets/page-header/page-header';
import { RecordForm } from '@/widgets/record-form/record-form';
import { entryForm, knownRows } from '../entry-form';
import { EntryManageRecord } from '../entry-manage.service';

/** Records that somebody has joined, and when. */
@Component({
  selector: 'page-entry-manage-confirm',
  imports: [PageHeader, RecordForm],
  template: `
    <ion-header pageTitle="确认入职" />
    <app-record-form
      button="确认入职"
      [cards]="cards"
      [form]="entry.form"
      [record]="entry.record"
      [question]="entry.question"
      [save]="entry.save"
      [saved]="entry.saved"
    />
  `,
})
export class EntryManageConfirmPage {
  readonly id = input('');
  protected readonly entry = entryForm({
    id: this.id,
    asked: ['actualEntryDate'],
    question: '是否确认入职',
    save: (service, entry) => service.confirmEntry(entry),
  });
  protected readonly cards: FieldRow<EntryManageRecord>[][] = [
    [
      knownRows.personnelName,
      knownRows.phone,
      knownRows.companyName,
      knownRows.sex,
      knownRows.expectedEntryDate,
      { key: 'actualEntryDate', label: '实际入职日期', placeholder: '请选择', as: 'day' },
      { key: 'remark', label: '备注' },
    ],
  ];
}
