import { AbstractControl, ValidatorFn } from '@angular/forms';
import { CustomValidators } from './custom-validators';

/** A rule for a field, and the tip when the field breaks it. */
export type OrderedTip<Field> = readonly [field: Field, rule: ValidatorFn, tip: string];

/** The rules for a mobile number that gets a text message. */
export const phoneTips = <Field>(field: Field): readonly OrderedTip<Field>[] => [
  [field, CustomValidators.required, '请输入手机号'],
  [field, CustomValidators.phone, '手机号码格式不正确，请重新输入'],
];

/** The tip of the first broken rule, for forms that show one error at a time. */
export function firstTip<Field extends string>(
  form: { controls: Record<Field, AbstractControl> },
  tips: readonly OrderedTip<Field>[],
) {
  return tips.find(([field, rule]) => rule(form.controls[field]))?.[2];
}
