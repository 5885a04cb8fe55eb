/*
 * Binds a checkbox to a control that the parent owns, so the parent reads the consent from its own
 * form. The words are a button outside the label, which keeps a tap on them from changing the
 * tick.
 */
import { Component, inject, input } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { PageStack } from '@/navigation/page-stack';

/** The tick that accepts the agreements. A tap on the words opens them. */
@Component({
  selector: 'app-agreement-tick',
  imports: [ReactiveFormsModule],
  template: `
    <label><input type="checkbox" aria-label="同意协议" [formControl]="control()" /></label>
    <button type="button" (click)="stack.push('RegisterAgreement')">
      阅读并同意以下协议
      <span class="link">注册协议、平台服务协议、法律声明及隐私权政策</span>
    </button>
  `,
  styleUrl: './agreement-tick.scss',
})
export class AgreementTick {
  readonly control = input.required<FormControl<boolean>>();
  protected readonly stack = inject(PageStack);
}
