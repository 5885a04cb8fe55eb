import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { recordOf } from '@/kit/loaded';
import { PageHeader } from '@/widgets/page-header/page-header';
import { MyArchivesService } from '../my-archives.service';

/** No page opens this one, and it does not show the archive that it loads: `UserArchivesDetailPage` does. */
@Component({
  selector: 'page-my-archives-userinfo',
  imports: [IonContent, PageHeader],
  template: `
    <ion-header pageTitle="个人信息" />
    <ion-content />
  `,
})
export class MyArchivesUserinfo {
  private readonly service = inject(MyArchivesService);
  readonly id = input('');
  private readonly archive = recordOf(this.id, (id) => this.service.getPerson(id));

  ionViewWillEnter() {
    this.archive.load();
  }
}
