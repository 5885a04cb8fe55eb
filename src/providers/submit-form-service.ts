import { Injectable, inject } from '@angular/core';
import { AbstractControl, FormArray, FormGroup } from '@angular/forms';
import { AskedFor, missingTip } from '@/kit/tips';
import { CheckTipsService } from './check-tips-service';

/** The fields of a form in their order, with those of the groups and lists in it, and each group after its fields. */
function* controlsOf(control: AbstractControl): Generator<AbstractControl> {
  if (control instanceof FormGroup || control instanceof FormArray) {
    for (const child of Object.values(control.controls)) yield* controlsOf(child);
  }
  yield control;
}

/** The check before a form is sent. */
@Injectable({ providedIn: 'root' })
export class SubmitFormService {
  private readonly tips = inject(CheckTipsService);

  /**
   * Returns whether the form is valid. If not, every invalid field gets its mark, and the tip of the first one is
   * shown. `lines` are the lines of the form from top to bottom: with them, the first invalid line counts, and its own
   * tip is shown even while it is not drawn.
   */
  validate(form: FormGroup, lines: readonly (AskedFor & { key: string })[] = []) {
    const controls = [...controlsOf(form)];
    for (const control of controls) {
      // No event, since nothing was entered: some pages request a price whenever a value changes.
      control.updateValueAndValidity({ emitEvent: false });
      control.markAsDirty();
    }
    const line = lines.find(({ key }) => form.get(key)?.errors);
    const failing = line ? form.get(line.key) : controls.find((control) => control.errors);
    if (failing && line) this.tips.setCustomTips(failing, missingTip(line));
    if (failing) this.tips.showTip(failing);
    return form.valid;
  }
}
