/*
 * Keeps the date as text while the wheel turns: each turn is written to `turned`, from which
 * `turnWheel` works out the columns and the chosen entries anew. The caller gets a date only on
 * done; cancelling closes without one.
 */
import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { DateKind, textOf, turnWheel } from '@/kit/date-wheel';
import { ModalRef } from '@/navigation/modal-ref';
import { Wheel } from '@/widgets/wheel/wheel';

/** The wheel on which a date is chosen. Returns the date as text, such as "2026-05-04". */
@Component({
  selector: 'page-date-wheel',
  imports: [Wheel],
  template: `
    <app-wheel
      [columns]="wheel().columns"
      [chosen]="wheel().chosen"
      (turned)="turned.set(textOf($event.map(toNumber)))"
      (cancelled)="modal.close()"
      (done)="modal.close(textOf(wheel().chosen))"
    />
  `,
})
export class DateWheel {
  readonly value = input<string>();
  readonly kind = input.required<DateKind>();
  readonly min = input<string>();
  readonly max = input<string>();
  readonly modal = inject<ModalRef<string>>(ModalRef);

  protected readonly textOf = textOf;
  protected readonly toNumber = Number;
  protected readonly turned = linkedSignal(() => this.value());
  /**
   * Done reads the chosen entries from here, as `turned` is still undefined when no value came in
   * and nobody has turned the wheel.
   */
  protected readonly wheel = computed(() =>
    turnWheel(this.turned(), this.kind(), { min: this.min(), max: this.max(), stored: this.value() }),
  );
}
