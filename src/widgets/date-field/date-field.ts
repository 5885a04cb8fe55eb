import { Component, computed, forwardRef, inject, input, signal } from '@angular/core';
import { ControlValueAccessor, NG_VALUE_ACCESSOR } from '@angular/forms';
import { DateKind } from '@/kit/date-wheel';
import { Time, dateText } from '@/kit/dates';
import { PageStack } from '@/navigation/page-stack';

const lengths: Record<DateKind, number> = { month: 7, day: 10, minute: 16 };

/** A form control for a date, kept as text such as "2026-05-04". The wheel is made when the field is tapped. */
@Component({
  selector: 'app-date-field',
  template: `
    <button
      type="button"
      [id]="fieldId()"
      [disabled]="disabled()"
      [class.faint-text]="!text()"
      (click)="pick()"
    >
      {{ text() || placeholder() }}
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
  /** The id that a caption names, so that a tap on it opens the wheel, too. */
  readonly fieldId = input('');
  readonly kind = input<DateKind>('day');
  readonly placeholder = input('请选择');
  readonly min = input<string>();
  readonly max = input<string>();
  private readonly stack = inject(PageStack);
  private changed: (value: string) => void = () => undefined;

  protected readonly value = signal('');
  /** Without the clock or the seconds that a server's time may have. */
  protected readonly text = computed(() => this.value().slice(0, lengths[this.kind()]));
  protected readonly disabled = signal(false);

  protected async pick() {
    const [value, kind, min, max] = [this.value(), this.kind(), this.min(), this.max()];
    const chosen = await this.stack.openModal(
      'DateWheel',
      { value, kind, min, max },
      { transition: 'modal-from-bottom' },
    );
    if (!chosen) return;
    this.value.set(chosen);
    this.changed(chosen);
  }

  writeValue(value: Time | null | undefined) {
    // A moment may be written in another time zone; a day or a month is what it says.
    const isAsMeant = typeof value === 'string' && !/T(?!00:00:00\.000Z)/.test(value);
    this.value.set(isAsMeant ? value : dateText(value, 'yyyy-MM-dd HH:mm:ss'));
  }

  registerOnChange(changed: (value: string) => void) {
    this.changed = changed;
  }

  registerOnTouched() {
    // Picking a date leaves no half-typed state worth telling.
  }

  setDisabledState(disabled: boolean) {
    this.disabled.set(disabled);
  }
}
