import { Time, utcText } from '@/kit/dates';

/** The fields of the work information as they are saved, with the values of a new archive. */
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

/** The same for the personal data. The bank account is entered here, but belongs to the work information. */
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
 * Picks the fields of a form out of a stored part of an archive. A field that is missing there becomes undefined, so
 * that the next save leaves it out, too.
 */
export const storedFields = <Fields extends object>(fields: Fields, stored: object) =>
  Object.fromEntries(
    Object.keys(fields).map((name) => {
      const value = (stored as Record<string, unknown>)[name];
      return [name, /(Time|Date)$/.test(name) ? utcText(value as Time) : value];
    }),
  ) as Fields;
