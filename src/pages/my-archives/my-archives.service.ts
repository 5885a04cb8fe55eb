import { Injectable } from '@angular/core';
import { map } from 'rxjs';
import { AttachmentRecord } from '@/kit/attachment';
import { Time } from '@/kit/dates';
import { FilterMap, ListReply, PageRequest, ifAny, rowsIn } from '@/kit/replies';
import { WorkInformation } from '@/kit/work-information';
import { PositiveRecord } from '@/providers/positive-manage-service';
import { StoredPostChange } from '@/providers/replace-post-service';
import { ServerCalls } from '@/providers/server-calls';

/** The form of a resignation. */
export interface LeaveForm {
  id: '';
  personalId: '';
  workinformationId: string;
  personalName: string;
  deptName: string;
  deptId: string;
  positionName: string;
  positionId: string;
  entryTime: string;
  leaveDate: string;
  leaveReason: string;
  remark: string;
  status: '';
  /** A code of `leave_type`. */
  type: string;
  /** Where the reason comes from: "A" and "B" are fixed ones, "C" is typed. */
  radioValue: string;
}

/** A resignation as the server keeps it. */
export type QuitApplyRecord = FilterMap<Omit<LeaveForm, 'id' | 'status'>> & {
  id: string;
  status?: number | string | null;
  /** Whether the interviews were held: 0 for no. */
  leaderInterview?: number | string | null;
  personnelInterview?: number | string | null;
  recordInterview?: string | null;
  hrRecordInterview?: string | null;
  handoverName?: string | null;
};

/** The form in which employees ask for their own probation confirmation. */
export interface OwnPositiveForm {
  id: '';
  personalId: '';
  workinformationId: string;
  deptId: string;
  positionId: string;
  personalName: string;
  deptName: string;
  positionName: string;
  frontMoney: number | string;
  afterMoney: number | string;
  entryTime: string;
  correctionTime: Time;
  achievementDescribe: string;
  remark: string;
  status: '';
}

/** One item of a hand-over. */
export interface QuitHandoverItem {
  id: string;
  /** Codes of `quitHandoverItemArr`, joined by commas. */
  handoverItem?: string | null;
  trustees?: string | null;
  /** A code of `StatusArr`, as below. */
  handoverStatus?: string | number | null;
  attachmentDto?: AttachmentRecord | null;
}

export interface QuitHandoverRecord {
  id: string;
  quitUserName?: string | null;
  jobNumber?: string | null;
  deptName?: string | null;
  positionName?: string | null;
  handoverDate?: Time | null;
  handoverStatus?: string | number | null;
  remark?: string | null;
  itemList?: QuitHandoverItem[] | null;
}

export type HandoverFilter = Record<
  'quitUserName' | 'jobHandoverName' | 'handoverStatus' | 'timeFrom' | 'timeTo',
  string
>;

const newestFirst = { dir: 'desc', sort: 'createTime' } as const;

/** The calls of employees about their own employment. The HR server knows them by their session. */
@Injectable({ providedIn: 'root' })
export class MyArchivesService {
  private readonly hr = new ServerCalls('SERVER_HR');

  /** The person's archives, the present one first. */
  getWorkinformation() {
    return this.hr.postRows<WorkInformation>('workinformation/staff', {
      page: 1,
      pageSize: 10,
      sort: 'id',
      dir: 'desc',
      map: {},
    });
  }

  getPerson(id: string) {
    return this.hr.get<{ personal?: { id?: string; gender?: string | number | null } | null }>(
      'personal/getPerson',
      { id },
    );
  }

  /** The work information that the forms start with. */
  get() {
    return this.hr.get<WorkInformation>('positiveManage/getWorkinformation');
  }

  /** The salaries that were agreed on when the person came. */
  getDateByArchivesId(id: string) {
    return this.hr.get<{ trialSalary?: number | null; wages?: number | null }>(
      'entryManage/getDateByArchivesId',
      { id },
    );
  }

  positiveManage(personalId: string) {
    return this.newest<PositiveRecord>('positiveManage/staff', personalId);
  }

  staffPositive() {
    return this.hr.post<ListReply<PositiveRecord>>('positiveManage/staffPositive', null);
  }

  addPositive(form: OwnPositiveForm) {
    return this.hr.change('positiveManage/staffAddOrEdite', form);
  }

  quitApply(personalId: string) {
    return this.newest<QuitApplyRecord>('quitApply/staff', personalId);
  }

  staffQuit() {
    return this.hr.post<ListReply<QuitApplyRecord>>('quitApply/staffQuit', null);
  }

  addQuit(form: LeaveForm) {
    return this.hr.change('quitApply/staffAddOrEdite', form);
  }

  postChanges(page: PageRequest, personalId: string) {
    return this.hr.postRows<StoredPostChange>('replacePost/staff', {
      ...page,
      ...newestFirst,
      map: { personalId },
    });
  }

  listForPerson(page: PageRequest, filter: FilterMap<HandoverFilter>) {
    const { timeFrom, timeTo, ...fields } = filter;
    const range = { handoverDateFrom: timeFrom, handoverDateTo: timeTo, rangeDateFrom: [timeFrom, timeTo] };
    return this.hr.postRows<QuitHandoverRecord>('quitHandover/listForPerson', {
      ...page,
      ...newestFirst,
      map: Object.keys(filter).length ? { ...fields, ...range } : {},
    });
  }

  getHandover(id: string) {
    return this.hr.get<QuitHandoverRecord>('quitHandover/getObjectByHandover', { id });
  }

  /** Saves a picture as the proof of an item. */
  uploadEditObj(item: Required<Pick<QuitHandoverItem, 'id' | 'attachmentDto'>>) {
    return this.hr.change('quitHandoverItem/uploadEditObj', item);
  }

  /** Emits the newest application of a kind, or null if there is none. */
  private newest<Application>(call: string, personalId: string) {
    const request = { page: 1, pageSize: 10, ...newestFirst, map: { personalId } };
    return this.hr.postRows<Application>(call, request).pipe(
      ifAny,
      map((reply) => rowsIn(reply?.collection)[0] ?? null),
    );
  }
}
