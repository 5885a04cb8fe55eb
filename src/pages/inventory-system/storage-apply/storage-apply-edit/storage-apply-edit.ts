import { Component, inject, input } from '@angular/core';
import { map } from 'rxjs';
import { CustomValidators } from '@/kit/custom-validators';
import { Written } from '@/kit/erp-document';
import { Loaded } from '@/kit/loaded';
import { rowsIn, successful } from '@/kit/replies';
import { ArrivalForm } from '../arrival-form';
import { ReceivingService, StorageApplication, StorageApplicationLine } from '../receiving.service';

const { everyLine, min, number, required } = CustomValidators;

/** Corrects an arrival that is not confirmed yet. */
@Component({
  selector: 'page-storage-apply-edit',
  imports: [ArrivalForm],
  template: `
    <app-arrival-form
      pageTitle="编辑入库申请"
      [application]="application"
      [numbers]="numbers"
      [rule]="rule"
      [save]="save"
    />
  `,
})
export class StorageApplyEditPage {
  readonly id = input('');
  private readonly service = inject(ReceivingService);

  protected readonly application = new Loaded(
    () =>
      this.service.getReceiving(this.id()).pipe(
        successful,
        map((application) => application && toBeCorrected(application)),
      ),
    this.id,
  );
  protected readonly numbers = [
    { label: '入库数量', key: 'receiptNum' },
    { label: '到货数量', key: 'itemNum' },
    { label: '单价', key: 'price' },
  ] as const;
  protected readonly rule = everyLine<StorageApplicationLine>('itemNum', required, min(0), number);

  protected readonly save = (application: Written<StorageApplication>) =>
    this.service.editReceiving(application);
}

/** The arrival as the form sends it. The server expects the former quantity of each line beside the corrected one. */
const toBeCorrected = (application: StorageApplication): StorageApplication => ({
  ...application,
  // Not sent: it may have changed since the arrival was loaded.
  receiptDocStatus: undefined,
  itemList: rowsIn(application.itemList).map((line) => ({
    ...line,
    applyItemNum: line.itemNum,
    receivingNum: line.itemNum,
    remNum: line.itemNum,
    stock: '',
    stockId: '',
    stockName: '',
  })),
});
