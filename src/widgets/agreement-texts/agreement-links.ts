/*
 * Two buttons push the same page, RegisterAgreement, with different parameters: a title and the
 * flag of the text to show.
 */
import { Component, inject } from '@angular/core';
import { PageStack } from '@/navigation/page-stack';

/** Opens the two long texts, each on a page of its own. */
@Component({
  selector: 'app-agreement-links',
  template: `
    <button class="link" (click)="openServiceAgreement()">《平台服务协议》</button>
    <button class="link" (click)="openPrivacyPolicy()">《法律声明及隐私权政策》</button>
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      justify-content: space-between;
      /* The brackets contain some space of their own. */
      margin: 0 -0.5em;
    }

    button {
      min-height: var(--touch);
    }
  `,
})
export class AgreementLinks {
  private readonly stack = inject(PageStack);

  protected openServiceAgreement() {
    const title = '平台服务协议';
    // The flags are named like the inputs of AgreementTexts, where a `default` that is left out
    // counts as true; turning off the short notice there takes an explicit false.
    void this.stack.push('RegisterAgreement', { title, platform: true, default: false, showBtn: false });
  }

  protected openPrivacyPolicy() {
    const title = '法律声明及隐私权政策';
    void this.stack.push('RegisterAgreement', { title, law: true, default: false, showBtn: false });
  }
}
