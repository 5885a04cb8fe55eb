import { Injectable } from '@angular/core';
import { Time } from '@/kit/dates';
import { FilterMap, PageRequest } from '@/kit/replies';
import { ServerCalls } from '@/providers/server-calls';

/** Somebody who is to join the company. */
export interface EntryManageRecord {
  /** Empty in a new entry. */
  id: string;
  personnelName: string;
  phone: string;
  /** 0 is a man, 1 a woman. */
  sex: number | string;
  expectedEntryDate: Time;
  actualEntryDate: Time;
  deptName: string;
  deptId: string;
  positionName: string;
  positionId: string;
  /** Monthly, in yuan, as typed. */
  trialSalary: string;
  wages: string;
  companyName: string;
  companyId: string;
  /** 0 planned, 1 joined, 2 given up; the server sets it. */
  status: string | number;
  remark: string;
  wagesBak: unknown;
  trialSalaryBak: unknown;
  giveUpEntryReason: string;
}

export type StoredEntry = { id: string } & FilterMap<Omit<EntryManageRecord, 'id'>>;

/** The registration of a new employee, as a row of their list. */
export interface RegistrationSummary {
  id: string;
  name?: string | null;
  /** A code of the server's vocabulary "education", or its label. */
  education?: string | null;
  /** 1 is a man, 2 a woman. */
  gender?: number | string | null;
  phone?: string | null;
  graduationSchool?: string | null;
  major?: string | null;
}

export type EntryFilter = Record<
  'personnelName' | 'companyName' | 'deptName' | 'positionName' | 'phone' | 'sex',
  string
>;
export type RegistrationFilter = Record<'name' | 'phone', string>;

@Injectable({ providedIn: 'root' })
export class EntryManageService {
  private readonly hr = new ServerCalls('SERVER_HR');
  private readonly entries = new ServerCalls('SERVER_HR', 'entryManageApp/');

  entryManageGet(id: string) {
    return this.hr.get<StoredEntry>('entryManage/get', { id });
  }

  entryManageList(page: PageRequest, map: FilterMap<EntryFilter>) {
    return this.entries.postRows<StoredEntry>('list', {
      ...page,
      sort: 'createTime',
      dir: 'desc',
      map,
    });
  }

  addEntryManage(entry: EntryManageRecord) {
    return this.entries.change('add', entry);
  }

  editEntryManage(entry: EntryManageRecord) {
    return this.entries.change('edit', entry);
  }

  confirmEntry(entry: EntryManageRecord) {
    return this.entries.change('confirmEntry', entry);
  }

  giveUpEntry(entry: EntryManageRecord) {
    return this.entries.change('giveUpEntry', entry);
  }

  deleteObj(id: string) {
    return this.entries.changeByGet('delete', { id });
  }

  getPersonList(page: PageRequest, map: FilterMap<RegistrationFilter>) {
    return this.hr.postRows<RegistrationSummary>('register_personal/list', {
      ...page,
      sort: 'id',
      dir: 'desc',
      map,
    });
  }
}
