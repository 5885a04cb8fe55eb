import { Component, inject } from '@angular/core';
import { AppConfigService } from '@/providers/app-config-service';
import { PageHeader } from '@/widgets/page-header/page-header';
import { RecordForm } from '@/widgets/record-form/record-form';
import { entryForm } from '../entry-form';
import { plannedFields, plannedRows } from '../planned-rows';

/** Plans the entry of somebody new. */
@Component({
  selector: 'page-entry-manage-add',
  imports: [PageHeader, RecordForm],
  template: `
    <ion-header pageTitle="添加入职人员" />
    <app-record-form
      button="保存"
      [cards]="cards"
      [form]="entry.form"
      [question]="entry.question"
      [save]="entry.save"
      [saved]="entry.saved"
    />
  `,
})
export class EntryManageAddPage {
  private readonly user = inject(AppConfigService).user;
  protected readonly entry = entryForm({
    asked: plannedFields,
    question: '是否保存',
    save: (service, entry) =>
      service.addEntryManage({ ...entry, companyId: this.user().activeEnterpriseId ?? '' }),
  });
  protected readonly cards = plannedRows(this.entry);
}
