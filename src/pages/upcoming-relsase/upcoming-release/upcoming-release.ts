import { Component, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { PageHeader } from '@/widgets/page-header/page-header';

/** Stands in for a feature that is announced but not there yet. */
@Component({
  selector: 'page-upcoming-release',
  imports: [IonContent, PageHeader],
  template: `
    <ion-header [pageTitle]="title() ?? ''" />
    <ion-content>
      <div class="empty-state">
        <img src="assets/hr/upcoming-release.svg" alt="" />
        该功能即将发布,敬请期待!
      </div>
    </ion-content>
  `,
})
export class UpcomingRelease {
  readonly title = input<string>();
}
