/*
 * Puts up to three legal texts below each other, each a small component with its own template. The
 * flags are independent, so several texts can show at once. Styles are not encapsulated, which
 * lets the one style sheet reach into the inner components.
 */
import { Component, ViewEncapsulation, input } from '@angular/core';

@Component({ selector: 'app-reading-notice', templateUrl: './reading-notice.html' })
class ReadingNotice {}

@Component({ selector: 'app-service-agreement', templateUrl: './service-agreement.html' })
class ServiceAgreement {}

@Component({ selector: 'app-privacy-policy', templateUrl: './privacy-policy.html' })
class PrivacyPolicy {}

/** The operator's legal texts, one below the other, each shown by its flag: by default the short notice alone. */
@Component({
  selector: 'app-agreement-texts',
  imports: [PrivacyPolicy, ReadingNotice, ServiceAgreement],
  template: `
    @if (default() ?? true) {
      <app-reading-notice />
    }
    @if (platform()) {
      <app-service-agreement />
    }
    @if (law()) {
      <app-privacy-policy />
    }
  `,
  styleUrl: './agreement-texts.scss',
  encapsulation: ViewEncapsulation.None,
})
export class AgreementTexts {
  /**
   * Undefined counts as true here, but as false for the other two flags.
   */
  readonly default = input<boolean>();
  readonly platform = input<boolean>();
  readonly law = input<boolean>();
}
