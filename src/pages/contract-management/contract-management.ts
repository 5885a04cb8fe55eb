import { Component } from '@angular/core';
import { ComingSoon } from '@/widgets/coming-soon/coming-soon';
import { PageHeader } from '@/widgets/page-header/page-header';

/** Says that the contracts of the staff cannot be managed in the app yet. */
@Component({
  selector: 'page-contract-management',
  imports: [ComingSoon, PageHeader],
  template: `
    <ion-header pageTitle="合同管理" />
    <ion-content comingSoon="assets/global/not-open.svg" />
  `,
})
export class ContractManagementPage {}
