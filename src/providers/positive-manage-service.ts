/*
 * Sends the requests around probation confirmations: listing, deleting and adding them, and
 * finding the people concerned. Confirmations and people have separate path prefixes on one
 * server, so `list` leads to a different address for each. Both lists combine the caller's page
 * with a fixed sort and put the filter under `map`. The service keeps no results; callers get the
 * reply of each request.
 */
import { Injectable } from '@angular/core';
import { map } from 'rxjs';
import { Time } from '@/kit/dates';
import { FilterMap, PageRequest, allGone } from '@/kit/replies';
import { ServerCalls } from './server-calls';

/** The form of a probation confirmation. */
export interface PositiveForm {
  /**
   * Null is the only value allowed, so a `PositiveRecord`, whose id is a string, does not fit this
   * type.
   */
  id: null;
  personalId: string;
  personalName: string;
  deptName: string;
  deptId: string;
  positionName: string;
  positionId: string;
  /** The monthly salaries before and after, as typed. */
  frontMoney: string;
  afterMoney: string;
  entryTime: Time;
  correctionTime: Time;
  positiveEvaluation: string;
  achievementDescribe: string;
  remark: string;
  jobNumber: string;
  status: null;
}

/** A confirmation as the server keeps it. */
export type PositiveRecord = { id: string; status?: number | null } & FilterMap<
  Omit<PositiveForm, 'id' | 'status' | 'frontMoney' | 'afterMoney'> &
    Record<'frontMoney' | 'afterMoney', number | string>
>;

/** Somebody whose probation can be confirmed. */
export interface PersonSummary {
  id: string;
  name: string;
  /** 1 is a woman. */
  gender?: string | number | null;
  deptId?: string | null;
  deptName?: string | null;
  positionId?: string | null;
  positionName?: string | null;
  jobNumber?: string | null;
  entryTime?: Time | null;
}

export type PositiveFilter = Record<'personalName' | 'deptName', string>;
export type PersonFilter = Record<'name' | 'deptName', string>;

@Injectable({ providedIn: 'root' })
export class PositiveManageService {
  private readonly confirmations = new ServerCalls('SERVER_HR', 'positiveManageForApp/');
  private readonly people = new ServerCalls('SERVER_HR', 'personal/');

  getPositiveList(page: PageRequest, filter: FilterMap<PositiveFilter>) {
    // `dir` and `sort` follow the spread, so values of the same name in `page` cannot replace
    // them.
    return this.confirmations.postRows<PositiveRecord>('list', {
      ...page,
      dir: 'desc',
      sort: 'id',
      map: filter,
    });
  }

  delPositive(ids: string) {
    return this.confirmations.changeByGet<number>('deleteByIds', { ids }).pipe(map(allGone));
  }

  addPositive(confirmation: PositiveForm) {
    return this.confirmations.change('addOrEdite', confirmation);
  }

  getPerson(page: PageRequest, filter: FilterMap<PersonFilter>) {
    // The condition stands after the spread filter, so a caller can narrow the search but cannot
    // override it.
    return this.people.postRows<PersonSummary>('list', {
      ...page,
      dir: 'asc',
      sort: 'id',
      map: { ...filter, conversionCondition: '1' },
    });
  }
}
