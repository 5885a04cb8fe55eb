/*
 * Checks that `firstTip` goes by the order of the list, not by how many rules are broken. It runs
 * the rules on the controls directly, so the controls here carry no validators of their own.
 */
import { FormControl, FormGroup } from '@angular/forms';
import { CustomValidators } from './custom-validators';
import { OrderedTip, firstTip } from './ordered-tips';

const { required, minLength, maxLength, sameAs } = CustomValidators;

describe('firstTip', () => {
  const tips: OrderedTip<'password' | 'again'>[] = [
    ['password', required, 'missing'],
    ['password', minLength(6), 'too short'],
    ['password', maxLength(14), 'too long'],
    ['again', sameAs('password'), 'different'],
  ];

  // The limits are inclusive: 14 characters pass and 15 do not. Six spaces count as a filled
  // password. '123456789012345' with an empty repetition breaks two rules, and the earlier one, on
  // length, gives the tip.
  it.each<[password: string, again: string, tip: string | undefined]>([
    ['', 'x', 'missing'],
    ['12345', '12345', 'too short'],
    ['      ', '      ', undefined],
    ['12345678901234', '12345678901234', undefined],
    ['123456789012345', '', 'too long'],
    ['123456', '', 'different'],
    ['123456', '1234567', 'different'],
  ])('for "%s" and "%s" is: %s', (password, again, tip) => {
    const form = new FormGroup({ password: new FormControl(password), again: new FormControl(again) });
    expect(firstTip(form, tips)).toBe(tip);
  });

  it('compares with the present value of the other field', () => {
    const form = new FormGroup({ password: new FormControl('123456'), again: new FormControl('123456') });
    // Only the first field changes; the rule on `again` must still notice, so it has to read the
    // other field each time it runs.
    form.controls.password.setValue('1234567');
    expect(firstTip(form, tips)).toBe('different');
  });
});
