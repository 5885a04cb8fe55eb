/*
 * Shows the shared stock form without a record, which makes it create a new one.
 */
import { Component } from '@angular/core';
import { PageHeader } from '@/widgets/page-header/page-header';
import { StockForm } from '../stock-form';

@Component({
  selector: 'page-current-inventory-add',
  imports: [PageHeader, StockForm],
  template: `
    <ion-header pageTitle="新增库存" />
    <app-stock-form />
  `,
})
export class CurrentInventoryAddPage {}
