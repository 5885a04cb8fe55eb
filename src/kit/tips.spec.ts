/*
 * Runs real validators through a `FormControl` and checks which text `tipOf` picks for the
 * resulting error.
 */
import { FormControl, ValidatorFn } from '@angular/forms';
import { CustomValidators } from './custom-validators';
import { tipOf } from './tips';

const { required, phone, min, minLength, money } = CustomValidators;

describe('tipOf', () => {
  // A custom tip counts only under the key of the error, and ends at its second colon:
  // 'required:请选择:部门' gives '请选择'.
  it.each<[value: unknown, ValidatorFn, customTips: string | undefined, tip: string]>([
    ['', required, undefined, '请输入'],
    ['', required, 'required:请输入职位名称;', '请输入职位名称'],
    ['', required, 'phone:请输入手机号码;required:请输入姓名', '请输入姓名'],
    ['', required, 'required:请选择:部门', '请选择'],
    ['138', phone, 'required:请输入手机号码', '手机号码格式不正确，请重新输入'],
    [-1, min(0), undefined, '请输入大于或等于0'],
    ['123', minLength(6), undefined, '请输入大于或等于6个字符'],
    ['0.5', money({ hasZero: false }), undefined, '只能输入不包含0的金额格式'],
    ['a', () => ({ unheardOf: true }), undefined, '格式有误，请重新输入'],
  ])('for %s, checked by %o with the custom tips "%s", is: %s', (value, validator, customTips, tip) => {
    // `errors` is null when the value passes; `{}` then yields the general tip, which only the
    // last row expects.
    expect(tipOf(new FormControl(value, validator).errors ?? {}, customTips)).toBe(tip);
  });
});
