import { AbstractControl, ValidatorFn } from '@angular/forms';

export type Rules<Field extends string> = Partial<Record<Field, ValidatorFn[]>>;

/** Gives fields other rules, as when a choice asks for other things. Those that are not named keep theirs. */
export function setRules<Field extends string>(
  controls: Record<Field, AbstractControl>,
  rules: Rules<Field>,
) {
  for (const field of Object.keys(rules) as Field[]) {
    controls[field].setValidators(rules[field] ?? []);
    controls[field].updateValueAndValidity();
  }
}
