import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { PageHeader } from '@/widgets/page-header/page-header';

/** Stands in for every page that does not exist yet. */
@Component({
  selector: 'page-not-built',
  imports: [IonContent, PageHeader],
  template: `
    <ion-header pageTitle="敬请期待" />
    <ion-content>
      <div class="empty-state">
        <img src="assets/global/coming-soon.svg" alt="" />
        该功能即将发布,敬请期待!
      </div>
    </ion-content>
  `,
})
export class NotBuiltPage {
  readonly takesAnything = true;
}
