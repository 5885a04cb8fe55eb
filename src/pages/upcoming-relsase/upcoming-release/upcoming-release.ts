import { Component, input } from '@angular/core';
import { ComingSoon } from '@/widgets/coming-soon/coming-soon';
import { PageHeader } from '@/widgets/page-header/page-header';

/** Stands in for a feature that is announced but not there yet. */
@Component({
  selector: 'page-upcoming-release',
  imports: [ComingSoon, PageHeader],
  template: `
    <ion-header [pageTitle]="title() ?? ''" />
    <ion-content comingSoon="assets/hr/upcoming-release.svg" />
  `,
})
export class UpcomingRelease {
  readonly title = input<string>();
}
