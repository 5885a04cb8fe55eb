import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { PageHeader } from '@/widgets/page-header/page-header';

/** No page opens this one, only its address does. The archive is shown by `UserArchivesDetailPage`. */
@Component({
  selector: 'page-my-archives-userinfo',
  imports: [IonContent, PageHeader],
  template: `
    <ion-header pageTitle="个人信息" />
    <ion-content />
  `,
})
export class MyArchivesUserinfo {}
