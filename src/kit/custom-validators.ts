import { AbstractControl, FormControl, ValidatorFn, Validators } from '@angular/forms';
import { rowsIn } from './replies';

/** Checks a typed value against a pattern. An empty field passes: whether it may be empty is up to `required`. */
const matches =
  (key: string, pattern: RegExp, detail: unknown = true): ValidatorFn =>
  ({ value }) =>
    !value || pattern.test(String(value)) ? null : { [key]: detail };

const monthAndDay = '(0[1-9]|1[0-2])([0-2][1-9]|[123]0|31)';
const idnum = `[1-9]\\d{5}((18|19|[23]\\d)\\d\\d${monthAndDay}\\d|\\d\\d${monthAndDay})\\d\\d[\\dXx]`;

interface MoneyOptions {
  /** Whether amounts below 1 are allowed. */
  hasZero?: boolean;
  /** How many decimals an amount may have. */
  toFixed?: number;
}

export const CustomValidators = {
  naturalNum: matches('naturalNum', /^(0|[1-9]\d*)$/),
  money: ({ hasZero = true, toFixed = 4 }: MoneyOptions = {}) =>
    matches(
      'money',
      new RegExp(`^(${hasZero ? '0|' : ''}[1-9]\\d*)${toFixed > 0 ? `(\\.\\d{1,${toFixed}})?` : ''}$`),
      { tips: hasZero ? '只能输入有效的金额格式' : '只能输入不包含0的金额格式' },
    ),
  idnum: matches('idnum', new RegExp(`^${idnum}$`)),
  bankcard: matches('bankcard', /^([\s-]*|\d{16}|\d{19})$/),
  integer: matches('integer', /^\+?[1-9]\d*$/),
  nspecial: matches('nspecial', /^[A-Za-z0-9\u4e00-\u9fa5]+$/),
  number: matches('number', /^-?\d+(\.\d+)?$/),
  phone: matches('phone', /^1\d{10}$/),
  // The letters I, O, S, V and Z do not occur in these codes.
  socialCode: matches('socialCode', /[\dA-HJ-NP-RTUWXY]{2}\d{6}[\dA-HJ-NP-RTUWXY]{10}/),
  email: Validators.email,
  /** Equality with another field of the same form. */
  sameAs:
    (field: string): ValidatorFn =>
    ({ value, parent }) =>
      value === parent?.get(field)?.value ? null : { confirm: true },
  /** For documents, which need at least one line. */
  someLine: ({ value }: AbstractControl) =>
    rowsIn(value as readonly object[] | null).length ? null : { someLine: true },
  /** Applies the rules to one field of every line in the value. */
  everyLine:
    <Line extends object>(field: keyof Line, ...rules: ValidatorFn[]): ValidatorFn =>
    ({ value }) =>
      rowsIn<Line>(value as Line[] | null)
        .map((line) => new FormControl(line[field], rules).errors)
        .find(Boolean) ?? null,
  required: Validators.required,
  requiredTrue: Validators.requiredTrue,
  pattern: Validators.pattern,
  min: Validators.min,
  max: Validators.max,
  minLength: Validators.minLength,
  maxLength: Validators.maxLength,
};
