import { Time, utcText } from '@/kit/dates';

/** What the archive of a new employee begins with, field by field as it is saved. */
export const newWork = {
  jobNumber: '',
  name: '',
  englishName: '',
  phone: '',
  email: '',
  parentDeptId: '',
  parentDeptName: '',
  deptId: '',
  deptName: '',
  positionId: '',
  positionName: '',
  associatedId: '',
  associatedAccount: '',
  employeeType: '',
  status: '',
  officeLocation: '',
  rank: '',
  entryTime: '',
  probationPeriod: '',
  estimateCorrectionTime: '',
  correctionTime: '',
  leaveDate: '',
  positiveEvaluation: '',
  leaveReason: '',
  isSuperintendent: 0 as number | boolean,
  companyId: '',
  companyName: '',
  contractEndTime: '',
  contractStartTime: '',
  contractType: '',
  createId: '',
  createTime: '',
  createName: '',
  id: null as string | null,
  presentContractEndTime: '',
  presentContractStartTime: '',
  remark: '',
  renewalNumber: '',
  term: '',
};

/** The bank account is entered with the person and kept with their work. */
export const newPerson = {
  personID: '',
  personIDTime: '',
  personIDendTime: '',
  personIDAddress: '',
  birthDate: '',
  gender: '2',
  type: '2',
  domicile: '',
  height: '',
  weight: '',
  politicalOutlook: '',
  maritalStatus: '2',
  fertilityStatus: '2',
  nation: '',
  education: '',
  graduationSchool: '',
  graduationTime: '',
  major: '',
  bankCardNumber: '',
  bankOpen: '',
  contactsName: '',
  relationship: '',
  contactsPhone: '',
  IDOpposite: null as string | null,
  IDPositive: null as string | null,
  computerLevel: '',
  createId: '',
  createTime: '',
  createName: '',
  currentAddress: '',
  degree: '',
  diploma: '',
  englishLevel: '',
  evaluate: '',
  health: '',
  id: null as string | null,
  nativePlace: '',
  photo: '',
  qq: '',
  quitProve: '',
  specialty: '',
  weChat: '',
};

/**
 * What a stored part of an archive says for each field of a form. A field that it lacks is undefined, so that the
 * next save lacks it too instead of making something up.
 */
export const storedFields = <Fields extends object>(fields: Fields, stored: object) =>
  Object.fromEntries(
    Object.keys(fields).map((name) => {
      const value = (stored as Record<string, unknown>)[name];
      return [name, /(Time|Date)$/.test(name) ? utcText(value as Time) : value];
    }),
  ) as Fields;
