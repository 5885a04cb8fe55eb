import { Component } from '@angular/core';
import { ComingSoon } from '@/widgets/coming-soon/coming-soon';
import { PageHeader } from '@/widgets/page-header/page-header';

/** Stands in for every page that does not exist yet. */
@Component({
  selector: 'page-not-built',
  imports: [ComingSoon, PageHeader],
  template: `
    <ion-header pageTitle="敬请期待" />
    <ion-content comingSoon="assets/global/coming-soon.svg" />
  `,
})
export class NotBuiltPage {
  readonly takesAnything = true;
}
