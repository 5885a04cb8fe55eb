/*
 * Opens the shared stock form on the record that was passed in as page data.
 */
import { Component, input } from '@angular/core';
import { of } from 'rxjs';
import { StockRecord } from '@/kit/erp-document';
import { Loaded } from '@/kit/loaded';
import { PageHeader } from '@/widgets/page-header/page-header';
import { StockForm } from '../stock-form';

@Component({
  selector: 'page-current-inventory-edit',
  imports: [PageHeader, StockForm],
  template: `
    <ion-header pageTitle="编辑库存" />
    <app-stock-form [record]="record" />
  `,
})
export class CurrentInventoryEditPage {
  readonly data = input<StockRecord>();
  /**
   * The record is already at hand, so `of` wraps it as a reply without a request.
   */
  protected readonly record = new Loaded(() => of(this.data()), this.data);
}
