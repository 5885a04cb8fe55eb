import { Component, computed, forwardRef, inject, input, signal } from '@angular/core';
import { ControlValueAccessor, NG_VALUE_ACCESSOR } from '@angular/forms';
import { DateKind } from '@/kit/date-wheel';
import { Time, dateText } from '@/kit/dates';
import { PageStack } from '@/navigation/page-stack';

const patterns: Record<DateKind, string> = {
  month: 'yyyy-MM',
  day: 'yyyy-MM-dd',
  minute: 'yyyy-MM-dd HH:mm',
};
let fields = 0;

/**
 * A form control for a date. A chosen date is kept as text such as "2026-05-04"; a stored value stays as it is until
 * another date is chosen.
 */
@Component({
  selector: 'app-date-field',
  template: `
    <button
      type="button"
      [id]="fieldId()"
      [attr.aria-labelledby]="fieldId() + '-label ' + fieldId() + '-value'"
      [disabled]="disabled()"
      [class.faint-text]="!text()"
      (click)="pick()"
    >
      <span [id]="fieldId() + '-value'">{{ text() || placeholder() }}</span>
    </button>
  `,
  styles: `
    :host {
      display: block;
    }

    button {
      width: 100%;
      min-height: var(--touch);
      text-align: inherit;
    }
  `,
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(() => DateField), multi: true }],
})
export class DateField implements ControlValueAccessor {
  /** The `for` of the caption, so that a tap on it opens the wheel, too. The caption's id is this one with "-label". */
  readonly fieldId = input(`date-${++fields}`);
  readonly kind = input<DateKind>('day');
  readonly placeholder = input('请选择');
  readonly min = input<string>();
  readonly max = input<string>();
  private readonly stack = inject(PageStack);
  private changed: (value: string) => void = () => undefined;

  private readonly value = signal<Time | null | undefined>(undefined);
  protected readonly text = computed(() => dateText(this.value(), patterns[this.kind()]));
  protected readonly disabled = signal(false);

  protected async pick() {
    const [value, kind, min, max] = [this.text(), this.kind(), this.min(), this.max()];
    const chosen = await this.stack.openModal(
      'DateWheel',
      { value, kind, min, max },
      { transition: 'modal-from-bottom' },
    );
    if (!chosen || chosen === this.text()) return;
    this.value.set(chosen);
    this.changed(chosen);
  }

  writeValue(value: Time | null | undefined) {
    this.value.set(value);
  }

  registerOnChange(changed: (value: string) => void) {
    this.changed = changed;
  }

  registerOnTouched() {
    // Nothing can be left half entered.
  }

  setDisabledState(disabled: boolean) {
    this.disabled.set(disabled);
  }
}
