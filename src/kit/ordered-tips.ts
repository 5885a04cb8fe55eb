import { AbstractControl, ValidatorFn } from '@angular/forms';
import { CustomValidators } from './custom-validators';

/** What a field must meet, and what is said when it does not. */
export type OrderedTip<Field> = readonly [field: Field, rule: ValidatorFn, tip: string];

/** What is asked of a mobile number that a text message goes to. */
export const phoneTips = <Field>(field: Field): readonly OrderedTip<Field>[] => [
  [field, CustomValidators.required, '请输入手机号'],
  [field, CustomValidators.phone, '手机号码格式不正确，请重新输入'],
];

/** The tip of the first rule that is broken at this moment, for forms that tell one fault at a time. */
export function firstTip<Field extends string>(
  form: { controls: Record<Field, AbstractControl> },
  tips: readonly OrderedTip<Field>[],
) {
  return tips.find(([field, rule]) => rule(form.controls[field]))?.[2];
}
