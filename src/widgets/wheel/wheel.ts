import { Component, input, output } from '@angular/core';
import { IonPicker } from '@ionic/angular/ion-picker';
import { IonPickerColumn } from '@ionic/angular/ion-picker-column';
import { IonPickerColumnOption } from '@ionic/angular/ion-picker-column-option';

type Value = string | number;
export interface WheelOption {
  value: Value;
  label: string;
}

/** Columns of options, to be turned until the wanted one of each is in the middle. */
@Component({
  selector: 'app-wheel',
  imports: [IonPicker, IonPickerColumn, IonPickerColumnOption],
  templateUrl: './wheel.html',
  styleUrl: './wheel.scss',
})
export class Wheel {
  readonly columns = input.required<readonly (readonly WheelOption[])[]>();
  readonly chosen = input.required<readonly Value[]>();
  /** Emits the chosen values after a column was turned. The columns after it may have to change. */
  readonly turned = output<Value[]>();
  readonly cancelled = output();
  readonly done = output();

  protected turn(place: number, value: Value | undefined) {
    if (value === undefined || value === this.chosen()[place]) return;
    this.turned.emit(this.chosen().map((other, index) => (index === place ? value : other)));
  }
}
