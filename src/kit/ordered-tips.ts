import { AbstractControl, ValidatorFn } from '@angular/forms';

/** What a field must meet, and what is said when it does not. */
export type OrderedTip<Field> = readonly [field: Field, rule: ValidatorFn, tip: string];

/** The tip of the first rule that is broken at this moment, for forms that tell one fault at a time. */
export function firstTip<Field extends string>(
  form: { controls: Record<Field, AbstractControl> },
  tips: readonly OrderedTip<Field>[],
) {
  return tips.find(([field, rule]) => rule(form.controls[field]))?.[2];
}
