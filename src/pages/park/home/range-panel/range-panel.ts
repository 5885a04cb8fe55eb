/*
 * Shows a `RangeChoice` as a list of entries above a slider with two knobs. It keeps no state of
 * its own: a click on an entry calls `pick`, a drag calls `move`, and both write to the object
 * that the owner passed in.
 */
import { Component, input, output } from '@angular/core';
import { IonRange } from '@ionic/angular/ion-range';
import { Icon } from '@/widgets/icon/icon';
import { RangeChoice } from '../range-choice';

/** Where a rent or an area is chosen: from a list, or with a slider. */
@Component({
  selector: 'app-range-panel',
  imports: [Icon, IonRange],
  template: `
    <div class="entries">
      @for (entry of choice().entries; track entry.code) {
        <button
          class="option"
          [attr.aria-pressed]="!choice().isMoved() && entry.code === choice().code()"
          (click)="choice().pick(entry)"
        >
          {{ entry.label }}<app-icon name="icon-check" />
        </button>
      }
    </div>
    <p [class.accent-text]="choice().isMoved()">
      {{ choice().range().lower }} - {{ choice().range().upper }}{{ choice().slider.unit }}
    </p>
    <ion-range
      dualKnobs
      pin
      aria-label="自定义范围"
      [max]="choice().slider.max"
      [step]="choice().slider.step"
      [value]="choice().range()"
      (ionInput)="move($event.detail.value)"
    />
    <div class="actions"><button class="button primary" (click)="confirmed.emit()">提交</button></div>
  `,
  styleUrl: './range-panel.scss',
})
export class RangePanel {
  readonly choice = input.required<RangeChoice>();
  /**
   * Carries no value. The panel does not call `confirm` on the choice itself, so that is left to
   * whoever listens.
   */
  readonly confirmed = output();

  protected move(range: number | { lower: number; upper: number }) {
    // `ion-range` types its value as a number or a pair. Two knobs give a pair, and the check
    // narrows the type for `RangeChoice.move`.
    if (typeof range === 'object') this.choice().move(range);
  }
}
