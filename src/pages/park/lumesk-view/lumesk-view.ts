import { Component, input } from '@angular/core';
import { NoSubject } from '@/widgets/load-failed/no-subject';
import { PageHeader } from '@/widgets/page-header/page-header';
import { WebFrame } from '@/widgets/web-frame/web-frame';

/** The panorama of a park or a room. */
@Component({
  selector: 'page-lumesk-view',
  imports: [NoSubject, PageHeader, WebFrame],
  template: `
    <ion-header pageTitle="3D全景" />
    @if (url()) {
      <app-web-frame name="3D全景" [url]="url()" />
    } @else {
      <app-no-subject />
    }
  `,
})
export class LumeskViewPage {
  readonly url = input('');
}
