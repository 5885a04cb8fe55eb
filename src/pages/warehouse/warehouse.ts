import { Component } from '@angular/core';
import { PageHeader } from '@/widgets/page-header/page-header';

/** Has an address, but no content yet. */
@Component({
  selector: 'page-warehouse',
  imports: [PageHeader],
  template: `<ion-header pageTitle="warehouse" />`,
})
export class WarehousePage {}
