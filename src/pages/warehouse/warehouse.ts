import { Component } from '@angular/core';
import { PageHeader } from '@/widgets/page-header/page-header';

/** Known by name, and holds nothing yet. */
@Component({
  selector: 'page-warehouse',
  imports: [PageHeader],
  template: `<ion-header pageTitle="warehouse" />`,
})
export class WarehousePage {}
