import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { PageHeader } from '@/widgets/page-header/page-header';

/** Opened from its address only. What an employee's archive says stands on the archive's own page. */
@Component({
  selector: 'page-my-archives-userinfo',
  imports: [IonContent, PageHeader],
  template: `
    <ion-header pageTitle="个人信息" />
    <ion-content />
  `,
})
export class MyArchivesUserinfo {}
