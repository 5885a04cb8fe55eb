import { dateText } from '@/kit/dates';
import { storedFields, utcText } from './archive-fields';

describe('the dates of an archive', () => {
  const firstOfMarch = new Date(2019, 2, 1);
  it.each([
    [firstOfMarch.getTime(), firstOfMarch.toISOString(), '2019-03-01'],
    [firstOfMarch.toISOString(), firstOfMarch.toISOString(), '2019-03-01'],
    ['2019-03-01', firstOfMarch.toISOString(), '2019-03-01'],
    ['2019-03-01 08:30:00', new Date(2019, 2, 1, 8, 30).toISOString(), '2019-03-01'],
    [0, '', ''],
    ['', '', ''],
    [null, '', ''],
    ['长期', '长期', '长期'],
  ])('%s is saved as "%s" and shown as "%s"', (stored, saved, shown) => {
    expect(utcText(stored)).toBe(saved);
    expect(dateText(saved)).toBe(shown);
  });
});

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
