/*
 * Shows the agreement texts on a page of their own, with the title and the choice of texts set by
 * inputs. The three text flags are passed on unchanged. A caller may push the page without any
 * inputs, as the tick on the sign-in form does, and gets the title 注册协议 and the links.
 */
import { Component, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { AgreementLinks } from '@/widgets/agreement-texts/agreement-links';
import { AgreementTexts } from '@/widgets/agreement-texts/agreement-texts';
import { PageHeader } from '@/widgets/page-header/page-header';

@Component({
  selector: 'page-register-agreement',
  imports: [AgreementLinks, AgreementTexts, IonContent, PageHeader],
  template: `
    <ion-header [pageTitle]="title() ?? '注册协议'" />
    <ion-content>
      <app-agreement-texts [default]="default()" [platform]="platform()" [law]="law()" />
      @if (showBtn() ?? true) {
        <app-agreement-links />
      }
    </ion-content>
  `,
  styles: `
    ion-content {
      --background: var(--card);
      --padding-top: 20px;
      --padding-bottom: calc(20px + env(safe-area-inset-bottom));
      --padding-start: 20px;
      --padding-end: 20px;
    }
  `,
})
export class RegisterAgreement {
  readonly title = input<string>();
  readonly default = input<boolean>();
  readonly platform = input<boolean>();
  readonly law = input<boolean>();
  /**
   * Left out counts as true, so a caller has to pass false to hide the links.
   */
  readonly showBtn = input<boolean>();
}
