/*
 * Lists four fields of the current user's record as labelled rows, with nothing to edit.
 */
import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { AppConfigService } from '@/providers/app-config-service';
import { UserRecord } from '@/providers/user-record';
import { LabelRow, LabelRows } from '@/widgets/label-rows/label-rows';
import { PageHeader } from '@/widgets/page-header/page-header';

@Component({
  selector: 'page-account-userinfo',
  imports: [IonContent, LabelRows, PageHeader],
  template: `
    <ion-header pageTitle="个人资料" />
    <ion-content><app-label-rows class="card" [rows]="rows" [record]="user()" /></ion-content>
  `,
})
export class AccountUserinfoPage {
  /**
   * The service's own signal, not a copy, so the rows follow when the user record changes.
   */
  protected readonly user = inject(AppConfigService).user;
  /**
   * Fixed for the life of the page; only the record passed beside it varies.
   */
  protected readonly rows: LabelRow<UserRecord>[] = [
    { label: '手机号码', key: 'phoneNo' },
    { label: '邮箱地址', key: 'userEmail' },
    { label: '地址', key: 'userAddress' },
    { label: '关于我', key: 'remark' },
  ];
}
