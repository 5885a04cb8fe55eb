import { CodeLabel } from '@/kit/code-label';
import { Time, dateText } from '@/kit/dates';

/** Choices whose codes count from 1. */
export const choices = (...labels: string[]): readonly CodeLabel[] =>
  labels.map((label, place) => ({ code: place + 1, label }));
export const maritalStates = choices('已婚', '未婚', '其他');

/** The personal data of a new registration, with all fields that are saved. */
export const newPerson = {
  id: null as string | null,
  name: '',
  personID: '',
  englishName: '',
  email: '',
  phone: '',
  personIDTime: '',
  personIDendTime: '',
  personIDAddress: '',
  birthDate: '',
  /** 1 is a man, 2 a woman. */
  gender: 2,
  height: '',
  weight: '',
  nation: '',
  /** 1 is registered in a town, 2 elsewhere. */
  type: 2,
  domicile: '',
  politicalOutlook: '',
  /** One of `maritalStates`. */
  maritalStatus: 2,
  /** 1 has children, 2 has none. */
  fertilityStatus: 2,
  /** The label of the highest education; that of a school in the history is a code. */
  education: '',
  graduationSchool: '',
  graduationTime: '',
  major: '',
  contactsName: '',
  relationship: '',
  contactsPhone: '',
  IDPositive: '',
  IDOpposite: '',
  diploma: '',
  degree: '',
  photo: '',
  quitProve: '',
  health: '',
  nativePlace: '',
  specialty: '',
  qq: '',
  weChat: '',
  currentAddress: '',
  evaluate: '',
  /** "0" while the person is asked to complete the registration. */
  completionStatus: '',
  englishLevel: '',
  computerLevel: '',
  createId: '',
  createTime: '' as string | number,
  createName: '',
};

// New rows of the histories, their fields in the order of the form. Stored rows have 2 in `defag`.

export const newEducation = {
  id: '',
  school: '',
  major: '',
  education: null as string | null,
  certificate: '',
  startTime: '',
  endTime: '',
  formStudy: '',
  defag: 0,
};
export const newJob = {
  id: '',
  company: '',
  dept: '',
  position: '',
  salary: '',
  startTime: '',
  endTime: '',
  reasonLeave: '',
  witnessContact: '',
};
export const newRelative = {
  id: '',
  relationship: '',
  name: '',
  contactInformation: '',
  workunit: '',
  age: '',
  position: '',
  degreeEducation: '',
  defag: 0,
};

const days = [
  'personIDTime',
  'personIDendTime',
  'birthDate',
  'graduationTime',
  'startTime',
  'endTime',
] as readonly string[];

/**
 * Picks the fields of a form from a stored record, with days as texts. A field that the record lacks becomes null: a
 * default would be saved as if somebody had entered it.
 */
export const storedFields = <Fields extends object>(fields: Fields, stored: object) =>
  Object.fromEntries(
    Object.keys(fields).map((name) => {
      const value = (stored as Record<string, unknown>)[name] ?? null;
      return [name, days.includes(name) ? dateText(value as Time) || null : value];
    }),
  ) as Fields;

const isFilled = (value: unknown) => value !== '' && value !== 0 && value != null;

/** The first required field that is empty. Nothing is required in a row that is empty as a whole. */
export function missingField<Row extends object>(row: Row, required: readonly (keyof Row)[]) {
  const isUsed = Object.entries(row).some(
    ([name, value]) => name !== 'id' && name !== 'defag' && isFilled(value),
  );
  return isUsed ? required.find((name) => !isFilled(row[name])) : undefined;
}
