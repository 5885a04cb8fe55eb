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
   * Whether the form is in order. If not, every failing field gets its mark, and the first one's tip is shown: the
   * first of its lines, where they are given, in the words of that line, drawn or not.
   */
  validate(form: FormGroup, lines: readonly (AskedFor & { key: string })[] = []) {
    const controls = [...controlsOf(form)];
    for (const control of controls) {
      // Nothing was entered: pages that answer to changes, as by asking for a price, must not hear of this.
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
