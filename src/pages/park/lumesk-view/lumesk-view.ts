/*
 * Shows the web page at a given address in a frame below the header, or a notice when there is no
 * address. The pages that open it work out the address beforehand.
 */
import { Component, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { NoSubject } from '@/widgets/load-failed/no-subject';
import { PageHeader } from '@/widgets/page-header/page-header';
import { WebFrame } from '@/widgets/web-frame/web-frame';

/** The panorama of a park or a room. */
@Component({
  selector: 'page-lumesk-view',
  imports: [IonContent, NoSubject, PageHeader, WebFrame],
  template: `
    <ion-header pageTitle="3D全景" />
    @if (url()) {
      <app-web-frame name="3D全景" [url]="url()" />
    } @else {
      <ion-content><app-no-subject /></ion-content>
    }
  `,
})
export class LumeskViewPage {
  readonly url = input('');
}
