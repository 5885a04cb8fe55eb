import { Injectable } from '@angular/core';
import { Time } from '@/kit/dates';
import { FilterMap, PageRequest } from '@/kit/replies';
import { Position, WorkInformation } from '@/kit/work-information';
import { ServerCalls } from './server-calls';

/** An application to move somebody to another department or position. */
export interface ReplacePostRecord {
  id: string | null;
  applicant: string;
  applicantId: string;
  jobNumber: string;
  /** The id of the applicant's work information. */
  workinfoId: string;
  entryDate: Time;
  oldDeptId: string;
  oldDeptName: string;
  oldPositionId: string;
  oldPositionName: string;
  newDeptId: string;
  newDeptName: string;
  newPositionId: string;
  newPositionName: string;
  replaceDate: Time;
  replaceReason: string;
  companyId: string;
  companyName: string;
  /** A code of `hr_replacePost_status`, which the server sets. */
  auditStatus: string | number;
  remark: string;
}

/** An application may lack anything but its id. */
export type StoredPostChange = { id: string } & FilterMap<Omit<ReplacePostRecord, 'id'>>;

export type PostChangeFilter = Record<
  | 'oldDeptName'
  | 'oldPositionName'
  | 'newDeptName'
  | 'newPositionName'
  | 'auditStatus'
  | 'timeFrom'
  | 'timeTo',
  string
>;

/** The person whose archive is looked up. */
interface WorkQuery {
  associatedId: string;
  companyId?: string;
}

/** The calls for new and for changed applications: they differ only in their addresses. */
class PostChangeCalls {
  private readonly hr = new ServerCalls('SERVER_HR');

  constructor(
    private readonly positions: ServerCalls,
    private readonly paths: { positions: string; work: string; save: string; submit: string },
  ) {}

  positionList(deptId: string) {
    return this.positions.postRows<Position>(this.paths.positions, { map: { deptId } });
  }

  /** Somebody without an archive in the company has no work information. */
  getWorkByUserId(query: WorkQuery) {
    return this.hr.post<WorkInformation>(this.paths.work, query);
  }

  /** Saves a draft. */
  save(application: ReplacePostRecord) {
    return this.hr.change(this.paths.save, application);
  }

  submit(application: ReplacePostRecord) {
    return this.hr.change(this.paths.submit, application);
  }
}

@Injectable({ providedIn: 'root' })
export class ReplacePostService {
  private readonly hr = new ServerCalls('SERVER_HR');
  readonly adding = new PostChangeCalls(new ServerCalls('SERVER_PROFILE'), {
    positions: 'role/list',
    work: 'workinformation/getByUserId',
    save: 'replacePost/add',
    submit: 'replacePost/addSubmission',
  });
  readonly editing = new PostChangeCalls(this.hr, {
    positions: 'position/list',
    work: 'workinformationForApp/getByUserId',
    save: 'replacePostApp/edit',
    submit: 'replacePostApp/editSubmission',
  });

  replacePost(page: PageRequest, map: FilterMap<PostChangeFilter>) {
    return this.hr.postRows<StoredPostChange>('replacePostApp/list', {
      ...page,
      dir: 'desc',
      sort: 'createTime',
      map: { ...map, replaceDateFrom: map.timeFrom, replaceDateTo: map.timeTo },
    });
  }

  get(id: string) {
    return this.hr.get<StoredPostChange>('replacePost/get', { id });
  }

  deleteObj(id: string) {
    return this.hr.changeByGet('replacePost/delete', { id });
  }
}
