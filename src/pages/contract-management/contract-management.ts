import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { PageHeader } from '@/widgets/page-header/page-header';

/** Stands in for the contracts of the staff until they can be managed here. */
@Component({
  selector: 'page-contract-management',
  imports: [IonContent, PageHeader],
  template: `
    <ion-header pageTitle="合同管理" />
    <ion-content>
      <div class="empty-state"><img src="assets/global/not-open.svg" alt="" />该功能即将发布,敬请期待!</div>
    </ion-content>
  `,
})
export class ContractManagementPage {}
