import { Component, inject, input } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { PageStack } from '@/navigation/page-stack';

/**
 * The tick that accepts an agreement. A tap on the words opens the agreement: that of the app, unless the page names
 * another one and puts its own words between the tags.
 */
@Component({
  selector: 'app-agreement-tick',
  imports: [ReactiveFormsModule],
  template: `
    <label><input type="checkbox" aria-label="同意协议" [formControl]="control()" /></label>
    <button type="button" (click)="stack.push(agreement())">
      <ng-content>
        阅读并同意以下协议
        <span class="link">注册协议、平台服务协议、法律声明及隐私权政策</span>
      </ng-content>
    </button>
  `,
  styleUrl: './agreement-tick.scss',
})
export class AgreementTick {
  readonly control = input.required<FormControl<boolean>>();
  readonly agreement = input<'RegisterAgreement' | 'CardDesc'>('RegisterAgreement');
  protected readonly stack = inject(PageStack);
}
