import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { IonPicker } from '@ionic/angular/ion-picker';
import { IonPickerColumn } from '@ionic/angular/ion-picker-column';
import { IonPickerColumnOption } from '@ionic/angular/ion-picker-column-option';
import { DateKind, textOf, turnWheel } from '@/kit/date-wheel';
import { ModalRef } from '@/navigation/modal-ref';

/** The wheel on which a date is chosen. Gives the date as text, such as "2026-05-04". */
@Component({
  selector: 'page-date-wheel',
  imports: [IonPicker, IonPickerColumn, IonPickerColumnOption],
  templateUrl: './date-wheel.html',
  styleUrl: './date-wheel.scss',
})
export class DateWheel {
  readonly value = input<string>();
  readonly kind = input.required<DateKind>();
  readonly min = input<string>();
  readonly max = input<string>();
  readonly modal = inject<ModalRef<string>>(ModalRef);

  private readonly turned = linkedSignal(() => this.value());
  protected readonly wheel = computed(() => turnWheel(this.turned(), this.kind(), this.min(), this.max()));

  protected turn(place: number, value: unknown) {
    this.turned.set(
      textOf(this.wheel().chosen.map((part, index) => (index === place ? Number(value) : part))),
    );
  }

  protected done() {
    this.modal.close(textOf(this.wheel().chosen));
  }
}
