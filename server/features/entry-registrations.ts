/*
 * Stores the forms that newcomers fill in before they start: personal data plus rows for
 * education, work and family. Example forms are made on load from the newcomers and their resumes.
 * Lists return just the personal part, while a read by id returns the whole form. Reads, updates
 * and deletes by id go through registrationOf, which refuses an unknown id.
 */
import type { FilterMap } from '@/kit/replies';
import type {
  HistoryRow,
  Person,
  Registration,
  SavedRegistration,
} from '@/pages/entry-register-manage/entry-register.service';
import { ofCompany } from '../accounts';
import { day } from '../clock';
import { Newcomer, newcomers } from '../newcomers';
import { Filter, Refusal, matching, newId, on, pageOf } from '../platform';
import { filePictures, resumeOf } from '../resumes';

/** A registration, and the company that it is for. */
interface StoredRegistration extends Registration {
  enterpriseId: string;
}

function register({ name, isWoman, phone, enterpriseId }: Newcomer, place: number): StoredRegistration {
  const id = newId('registration');
  // Pictures are split off and filed under the new id, so the id must exist first. What remains in
  // histories is spread into the result unchanged.
  const { pictures, personal, listEducation, ...histories } = resumeOf(name, place);
  filePictures(id, pictures);
  return {
    enterpriseId,
    personal: {
      ...personal,
      id,
      name,
      phone,
      email: place % 3 ? null : `newcomer${place}@yunfan.example.com`,
      gender: isWoman ? 2 : 1,
      type: 1 + (place % 2),
      maritalStatus: 1 + (place % 3),
      fertilityStatus: 2,
      health: '1',
      height: String(160 + place),
      weight: '',
      // Some forms store the label, others the code.
      education: place % 4 === 1 ? '5' : '本科',
      currentAddress: '杭州市滨江区西兴街道',
      englishLevel: '3',
      computerLevel: '2',
      completionStatus: '1',
      createTime: Date.now() - place * day,
      createName: '蔡雪梅',
    },
    listEducation: listEducation.map((school) => ({ ...school, education: '4' })),
    ...histories,
  };
}
const registrations = newcomers.map(register);

function registrationOf(id: string | null | undefined) {
  const registration = registrations.find(({ personal }) => personal.id === id);
  if (!registration) throw new Refusal('该入职登记不存在或已被删除');
  return registration;
}

on<Filter<FilterMap<Record<'name' | 'phone', string>>>>(
  'POST rest/hr/register_personal/list',
  ({ body, user }) => {
    const own = registrations.filter(ofCompany(user)).map(({ personal }) => personal);
    return pageOf(own.filter(matching(body.map)), body);
  },
);

on('GET rest/hr/register_personalForApp/getPersonAnon', ({ query }) => registrationOf(query['id']));

/** Empty rows are not stored. */
const rowsIn = ({ details }: { details: readonly HistoryRow[] }) =>
  details
    .filter((row) => Object.values(row).some(Boolean))
    .map((row) => ({ ...row, id: row.id || newId('history') }));

on<SavedRegistration>('POST rest/hr/register_personalForApp/addOrEditePersonAnon', ({ body, user }) => {
  const { personal, education, workexperience, familymember } = body;
  // Looked up before the pictures are filed, so an unknown id is refused with nothing changed.
  // Without an id the form is a new one.
  const known = personal.id ? registrationOf(personal.id) : undefined;
  const id = personal.id ?? newId('registration');
  filePictures(id, personal);
  const registration: StoredRegistration = {
    enterpriseId: known?.enterpriseId ?? user.record.activeEnterpriseId,
    personal: { ...personal, id },
    listEducation: rowsIn(education),
    listWorkexperience: rowsIn(workexperience),
    listFamilymember: rowsIn(familymember),
  };
  // Filling the known object keeps its place in the array. Its three lists are replaced whole, so
  // a row left out of the request is gone. The company stays the one it had.
  if (known) Object.assign(known, registration);
  else registrations.push(registration);
});

on<Person>('POST rest/hr/register_personalForApp/updateByid', ({ body }) => {
  Object.assign(registrationOf(body.id).personal, body);
});

on('GET rest/hr/register_personalForApp/deleteByIds', ({ query }) => {
  // registrationOf returns an element of this array or throws, so indexOf cannot give -1, which
  // would make splice remove the last form.
  registrations.splice(registrations.indexOf(registrationOf(query['ids'])), 1);
});
