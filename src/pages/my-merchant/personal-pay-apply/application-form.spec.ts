/*
 * Each case builds a fresh form, drives it with the functions that a change of merchant type or
 * card type calls, and compares the names of invalid fields or the values to be sent. The fields
 * are checked once empty and once with short, malformed values, which tells the required rule from
 * the format rules.
 */
import { FormBuilder } from '@angular/forms';
import { RegisterType, applicationForm, applicationOf, chooseCardType, chooseType } from './application-form';

const newForm = () => applicationForm(new FormBuilder().nonNullable);
type Form = ReturnType<typeof newForm>;

/** Which of these fields are invalid. */
const failing = (form: Form, keys: readonly string[]) =>
  keys.filter((key) => form.get(key)?.invalid).join(' ');

/**
 * `failing` keeps this order, so the expected texts below have to follow it.
 */
const byType = [
  'certificateNumber',
  'phone',
  'email',
  'settleIdCardFrontAttach',
  'settleIdCardBackAttach',
  'legalName',
  'busiLiscenseAttach',
  'settleSpecifyAttach',
  'handIdCardAttach',
  'handBankCardAttach',
];

describe('the application of a merchant', () => {
  // Before a tap, "gu" fails as an address; after PERSON the field is only required, and it
  // passes. The last case shows that rules pile up: going back to PERSON leaves the two settlement
  // photos required.
  it.each<[taps: RegisterType[], empty: string, malformed: string]>([
    [[], 'certificateNumber phone email', 'certificateNumber phone email'],
    [['PERSON'], 'certificateNumber phone email', 'certificateNumber phone'],
    [
      ['ENTERPRISE'],
      'certificateNumber phone settleIdCardFrontAttach settleIdCardBackAttach legalName',
      'settleIdCardFrontAttach settleIdCardBackAttach',
    ],
    [
      ['ENTERPRISE', 'PERSON'],
      'certificateNumber phone email settleIdCardFrontAttach settleIdCardBackAttach',
      'settleIdCardFrontAttach settleIdCardBackAttach',
    ],
  ])('after taps on %j refuses empty fields: %s, and malformed ones: %s', (taps, empty, malformed) => {
    const form = newForm();
    for (const type of taps) chooseType(form, type);
    expect(failing(form, byType)).toBe(empty);
    form.patchValue({ certificateNumber: '12', phone: '12', email: 'gu', legalName: '顾' });
    expect(failing(form, byType)).toBe(malformed);
  });

  it.each([
    [['1'], true, ''],
    [['2'], false, '长期'],
    [['2', '1'], true, ''],
  ])('after the card types %j asks for a last day: %s, and sends "%s"', (types, asks, sent) => {
    const form = newForm();
    for (const type of types) {
      // Both steps are needed: the second sets only the rules, while `applicationOf` reads the
      // type from the form.
      form.patchValue({ IdCardType: type });
      chooseCardType(form, type);
    }
    expect(form.controls.cardPeriodEnd.invalid).toBe(asks);
    expect(applicationOf(form).cardPeriodEnd).toBe(sent);
    // The word for "no end" goes into the sent copy alone; the field stays as it was.
    expect(form.controls.cardPeriodEnd.value).toBe('');
  });

  it('sends every field, whatever the merchant type', () => {
    const application = applicationOf(newForm());
    // Counts the fields of the form, so adding or removing one has to change this number.
    expect(Object.keys(application)).toHaveLength(48);
    expect(application).toMatchObject({
      registerType: 'PERSON',
      settlementModeView: 'SELF',
      settleBankTypeView: 'TOPUBLIC',
      enterpriseId: null,
      handIdCardAttach: [],
    });
  });
});
