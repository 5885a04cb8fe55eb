/*
 * Runs each validator over values it has to accept and values it has to refuse, one table row per
 * validator and setting.
 */
import { FormControl, ValidatorFn, Validators } from '@angular/forms';
import { CustomValidators } from './custom-validators';

/**
 * `money` and `everyLine` are called with settings to make a validator; the others are validators
 * already and stand in the table as they are.
 */
const { naturalNum, money, idnum, bankcard, integer, nspecial, number, phone, socialCode, everyLine } =
  CustomValidators;

describe('CustomValidators', () => {
  // The first entry is the error key expected of the refused values, not always the validator's
  // name: `everyLine` reports the key of the rule that failed, so an empty amount gives `required`
  // and '2.5' gives `integer`. Some accepted values mark the limits of a pattern:
  // 110105194902310021 passes with 31 February, because day and month are checked separately, and
  // `socialCode` finds its code inside a longer text.
  it.each<[string, ValidatorFn, accepted: unknown[], refused: unknown[]]>([
    ['naturalNum', naturalNum, ['0', 25, '', null], ['00', '01', '-1', '2.5']],
    ['money', money(), ['0', 12, '12.3456', undefined], ['12.34567', '012', '1.', '.5', '-1']],
    ['money', money({ hasZero: false }), ['12.5'], ['0', '0.5']],
    ['money', money({ toFixed: 0 }), ['12'], ['12.5']],
    [
      'idnum',
      idnum,
      ['11010519491231002X', '11010519491231002x', '110105491231002', '110105194902310021'],
      [
        '01010519491231002X',
        '110105194913310021',
        '110105194912000021',
        '11010519491231002',
        '110105174912310021',
      ],
    ],
    [
      'bankcard',
      bankcard,
      ['6222020200112233', '6222020200112233445', ' - '],
      ['62220202001122334', '6222 0202 0011 2233'],
    ],
    [
      'required',
      everyLine<{ amount: unknown }>('amount', Validators.required, integer),
      [[], null, [{ amount: 1 }, { amount: '2' }]],
      [[{ amount: 1 }, { amount: '' }], [{}]],
    ],
    [
      'integer',
      everyLine<{ amount: unknown }>('amount', Validators.required, integer),
      [[{ amount: 1 }]],
      [[{ amount: 1 }, { amount: '2.5' }]],
    ],
    ['integer', integer, ['7', '+7', 0], ['07', '0', '2.5', '-1']],
    ['nspecial', nspecial, ['A座1层'], ['A座 1层', 'A-1']],
    ['number', number, ['-3.5', '0'], ['3.', '.5', '+3', '1e3']],
    ['phone', phone, ['13800000001', ''], ['1380000000', '138000000011', '23800000001']],
    [
      'socialCode',
      socialCode,
      ['91350100M000100Y43', '代码91350100M000100Y43。'],
      ['91350100m000100y43', '91350100M000100Y4'],
    ],
  ])('%s accepts and refuses the right values', (key, validator, accepted, refused) => {
    // The control has no validators of its own; it only carries the value. The second argument of
    // `expect` names the value in the message, since one test covers many.
    for (const value of accepted) expect(validator(new FormControl(value)), String(value)).toBeNull();
    // A result of null has no properties, so a value that is wrongly accepted fails here too.
    for (const value of refused) expect(validator(new FormControl(value)), String(value)).toHaveProperty(key);
  });
});
