/*
 * Checks `storedFields`: `score` is dropped because the form lacks it, `evaluate` becomes
 * undefined, and a time of 0 becomes empty.
 */
import { storedFields } from './archive-fields';

it('takes the fields of a form as they are stored, and makes up none that are missing', () => {
  const form = { gender: '2', nation: '', birthDate: '', evaluate: '' };
  const stored = { gender: 1, nation: null, birthDate: 0, score: 5 };
  expect(storedFields(form, stored)).toEqual({
    gender: 1,
    nation: null,
    birthDate: '',
    evaluate: undefined,
  });
});
