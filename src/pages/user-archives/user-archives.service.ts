import { Injectable } from '@angular/core';
import { map } from 'rxjs';
import { AttachmentRecord } from '@/kit/attachment';
import { Time } from '@/kit/dates';
import { FilterMap, LookUp, Outcome, PageRequest, allGone } from '@/kit/replies';
import { Position, WorkInformation } from '@/kit/work-information';
import { ServerCalls } from '@/providers/server-calls';

type Texts<Field extends string> = Partial<Record<Field, string | null>>;
type Times<Field extends string> = Partial<Record<Field, Time | null>>;

/** The personal data of an employee. */
export interface PersonalInfo
  extends
    Texts<
      | 'id'
      | 'personID'
      | 'personIDAddress'
      | 'domicile'
      | 'nativePlace'
      | 'politicalOutlook'
      | 'nation'
      | 'height'
      | 'weight'
      | 'health'
      | 'education'
      | 'graduationSchool'
      | 'major'
      | 'computerLevel'
      | 'englishLevel'
      | 'specialty'
      | 'evaluate'
      | 'bankCardNumber'
      | 'bankOpen'
      | 'contactsName'
      | 'relationship'
      | 'contactsPhone'
      | 'currentAddress'
      | 'qq'
      | 'weChat'
      | 'photo'
      | 'IDPositive'
      | 'IDOpposite'
      | 'diploma'
      | 'degree'
      | 'quitProve'
      | 'createId'
      | 'createName'
    >,
    Times<'personIDTime' | 'personIDendTime' | 'birthDate' | 'graduationTime' | 'createTime'> {
  /** "1" is a woman, "2" a man. Some servers send these codes as numbers. */
  gender?: string | number | null;
  /** "1" is registered in a town, "2" elsewhere. */
  type?: string | number | null;
  /** "1" is married, "2" unmarried, "3" something else. */
  maritalStatus?: string | null;
  /** "1" has children, "2" has none. */
  fertilityStatus?: string | null;
}

export interface EducationHistory
  extends
    Texts<'school' | 'major' | 'education' | 'certificate' | 'formStudy'>,
    Times<'startTime' | 'endTime'> {
  id?: string | null;
}
export interface WorkExperience
  extends
    Texts<'company' | 'dept' | 'position' | 'salary' | 'reasonLeave' | 'witnessContact'>,
    Times<'startTime' | 'endTime'> {
  id?: string | null;
}
export interface FamilyMember extends Texts<
  'relationship' | 'name' | 'contactInformation' | 'workunit' | 'position' | 'degreeEducation'
> {
  id?: string | null;
  age?: string | number | null;
}

/** An employee's archive. Its id is that of `workinformation`; its pictures are filed under the id of `personal`. */
export interface EmployeeArchive {
  workinformation: WorkInformation;
  personal: PersonalInfo;
  listEducation?: EducationHistory[] | null;
  listWorkexperience?: WorkExperience[] | null;
  listFamilymember?: FamilyMember[] | null;
}

/** The kinds of pictures in an archive: the field that each is saved in, and the code that it is filed under. */
export const pictureCodes = {
  photoachments: 'ib_photo',
  iDPositiveachments: 'ib_iDPositive',
  iDOppositeachments: 'ib_iDOpposite',
  diplomaachments: 'ib_diploma',
  degreeachments: 'ib_degree',
  quitProveachments: 'ib_quitProve',
};
export type PictureKind = keyof typeof pictureCodes;

/** Rows of a history as they are saved. Those that are already stored have 2 in `defag`. */
interface SavedRows<Row> {
  details: (Row & { defag: 2 })[];
}
type Saved<Part> = Omit<Part, 'id'> & { id?: string | null };

export interface ArchiveSaveBody {
  personal: Saved<PersonalInfo> & Record<PictureKind, readonly AttachmentRecord[]>;
  workinformation: Saved<WorkInformation>;
  education: SavedRows<EducationHistory>;
  workexperience: SavedRows<WorkExperience>;
  familymember: SavedRows<FamilyMember>;
  deleteEducation: string[];
  deleteWorkexperience: string[];
  deleteFamilymember: string[];
}

export type ArchiveFilter = Record<
  'jobNumber' | 'name' | 'phone' | 'deptName' | 'positionName' | 'status' | 'employeeType',
  string
>;

/** Returns undefined when a reply holds no archive. An archive may have no personal data yet. */
function archiveIn(object: FilterMap<EmployeeArchive> = {}): EmployeeArchive | undefined {
  const { workinformation, personal } = object;
  return workinformation?.id ? { ...object, workinformation, personal: personal ?? {} } : undefined;
}

@Injectable({ providedIn: 'root' })
export class UserArchivesService {
  private readonly work = new ServerCalls('SERVER_HR', 'workinformation/');
  private readonly people = new ServerCalls('SERVER_HR', 'personal/');
  private readonly positions = new ServerCalls('SERVER_PROFILE', 'role/');

  getPositiveList(page: PageRequest, filter: FilterMap<ArchiveFilter>) {
    return this.work.postRows<WorkInformation>('list', {
      ...page,
      dir: 'desc',
      sort: 'id',
      map: filter,
    });
  }

  getDetail(id: string) {
    return this.people
      .get<FilterMap<EmployeeArchive>>('getPerson', { id })
      .pipe(
        map((reply): LookUp<EmployeeArchive | undefined> =>
          reply.status === 0 ? { ...reply, object: archiveIn(reply.object) } : reply,
        ),
      );
  }

  addOrEditArchives(archive: ArchiveSaveBody) {
    // This call reports errors as a `message` with the status 0.
    return this.people
      .change('addOrEditePerson', archive)
      .pipe(map((outcome): Outcome => (outcome.message ? { ...outcome, status: null } : outcome)));
  }

  delArchives(ids: string) {
    return this.work.changeByGet<number>('deleteByIds', { ids }).pipe(map(allGone));
  }

  /** The positions that a department has in a company. */
  getPositionList(deptId: string, enterpriseId: string) {
    return this.positions.postRows<Position>('list', { map: { deptId, enterpriseId } });
  }
}
