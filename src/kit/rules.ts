import { AbstractControl, ValidatorFn } from '@angular/forms';

export type Rules<Field extends string> = Partial<Record<Field, ValidatorFn[]>>;

/** Replaces the validators of the named fields, as when a choice makes others required. */
export function setRules<Field extends string>(
  controls: Record<Field, AbstractControl>,
  rules: Rules<Field>,
) {
  for (const field of Object.keys(rules) as Field[]) {
    controls[field].setValidators(rules[field] ?? []);
    controls[field].updateValueAndValidity();
  }
}
