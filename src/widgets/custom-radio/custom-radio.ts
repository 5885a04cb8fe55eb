/*
 * Offers options as buttons and ties the chosen code to an Angular form control. Values from the
 * form arrive through `writeValue` and only move the mark; a tap goes through `choose`, which
 * moves the mark and reports the code to the form. Both end in the `chosen` signal, from which the
 * template works out the marked button by strict comparison.
 */
import { Component, forwardRef, input, signal } from '@angular/core';
import { ControlValueAccessor, NG_VALUE_ACCESSOR } from '@angular/forms';
import { CodeLabel } from '@/kit/code-label';
import { Icon } from '../icon/icon';

const yesOrNo: readonly CodeLabel[] = [
  { code: true, label: '是' },
  { code: false, label: '否' },
];

/** A form control with a few options side by side; yes and no by default. */
@Component({
  selector: 'custom-radio',
  imports: [Icon],
  host: { role: 'radiogroup' },
  template: `
    @for (option of customArr() ?? yesOrNo; track option.code) {
      <button
        type="button"
        role="radio"
        [attr.aria-checked]="option.code === chosen()"
        [disabled]="disabled()"
        (click)="choose(option.code)"
      >
        <app-icon [name]="option.code === chosen() ? 'icon-danxuankuang_xuanzhong' : 'icon-danxuankuang'" />
        {{ option.label }}
      </button>
    }
  `,
  styleUrl: './custom-radio.scss',
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(() => CustomRadio), multi: true }],
})
export class CustomRadio implements ControlValueAccessor {
  /**
   * The codes must differ from one another, since the template tracks the options by code and
   * marks each one whose code equals the chosen one.
   */
  readonly customArr = input<readonly CodeLabel[]>();
  /**
   * A template reaches only members of its class, so the constant of the module is repeated here.
   */
  protected readonly yesOrNo = yesOrNo;
  /**
   * Holds whatever the form wrote, even a value that matches no option; then no button is marked
   * and the value stays until a tap.
   */
  protected readonly chosen = signal<unknown>(undefined);
  protected readonly disabled = signal(false);
  /**
   * Does nothing until the form registers its own function, so `choose` can call it without a
   * check.
   */
  private changed: (code: unknown) => void = () => undefined;

  protected choose(code: unknown) {
    // The form does not write a value back to the control that reported it, so without this line
    // the mark would stay on the old option.
    this.chosen.set(code);
    this.changed(code);
  }

  /**
   * Must not call `changed`: a value that comes from the form is no choice by the person.
   */
  writeValue(code: unknown) {
    this.chosen.set(code);
  }

  registerOnChange(changed: (code: unknown) => void) {
    this.changed = changed;
  }

  registerOnTouched() {
    // Nothing can be left half entered.
  }

  setDisabledState(disabled: boolean) {
    this.disabled.set(disabled);
  }
}
