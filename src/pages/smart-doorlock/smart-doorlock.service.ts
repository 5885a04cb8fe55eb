import { Injectable } from '@angular/core';
import { Time } from '@/kit/dates';
import { FilterMap, ListFilter, PageRequest } from '@/kit/replies';
import { ServerCalls } from '@/providers/server-calls';

/** The server may send its codes as numbers or as texts. */
type Code = number | string;

export interface DoorLock {
  id: string;
  name: string;
  /** The battery charge in per cent. */
  electricQuantity?: number | null;
  electricQuantityTime?: Time | null;
  lockStatus: Code;
  /** 0 while the lock may be used. */
  docStatus: Code;
  /** "NB" for locks on which another key has to be pressed to load a new password. */
  connectType?: string;
}

/** A password as a person fills it in. */
export interface LockPassword {
  name: string | null;
  passwords: string;
  /** 1 when the password opens the lock `giveNumber` times only. */
  giveNumberType: Code;
  giveNumber: Code;
  /** In the local time of the lock, such as "2026-05-04 10:20:30". */
  pwdStartTime: string | null;
  pwdEndTime: string | null;
}

/** A password on a lock, and who holds it. */
export interface LockUser extends LockPassword {
  id: string;
  doorLockId: string;
  docStatus: Code;
}

/** Which passwords are listed: those that a tenancy gave out for a lock. */
export interface PasswordFilter {
  doorLockId: string;
  tenantryId?: string;
}

export interface UnlockRecord {
  userName: string;
  userRole: Code;
  authType: Code;
  recordTime: Time;
}

export interface UnlockFilter {
  doorLockId: string;
  startTime: string;
  appEndTime: string;
  userRole: string;
}

/** The reply to a save: the saved password, or "1" if the lock already has the same one. */
export type SavedPassword = LockUser | '1' | 1;

@Injectable({ providedIn: 'root' })
export class SmartDoorlockService {
  private readonly passwords = new ServerCalls('SERVER_HARDWARE', 'applock/');
  private readonly locks = new ServerCalls('SERVER_HARDWARE', 'doorlock/');

  getList(page: PageRequest, map: { delFlag: 0; userId?: string }) {
    return this.list<DoorLock>('lockListNew', 'roomCode', page, map);
  }

  recordList(page: PageRequest, map: FilterMap<UnlockFilter>) {
    return this.list<UnlockRecord>('recordList', 'createTime', page, map);
  }

  doorLockUserList(page: PageRequest, map: PasswordFilter & { userRoleNotEq: number[] }) {
    return this.list<LockUser>('doorLockUserList', 'createTime', page, map);
  }

  tempUserList(page: PageRequest, map: PasswordFilter & { userRole: number }) {
    return this.list<LockUser>('tempUserList', 'createTime', page, map);
  }

  getTempUser(id: string) {
    return this.passwords.get<LockUser>('getTempUser', { id });
  }

  addTempUser(visitor: Pick<LockUser, 'name' | 'passwords' | 'doorLockId'>) {
    return this.passwords.change<SavedPassword>('addTempUser', visitor);
  }

  addDoorLockUser(user: LockPassword & { doorLockId: string }) {
    return this.passwords.change<SavedPassword>('addDoorLockUser', user);
  }

  editDoorLockUser(user: LockPassword & { doorLockId: string }) {
    return this.passwords.change<SavedPassword>('editDoorLockUser', user);
  }

  deleteDoorLockUser(id: string) {
    return this.passwords.changeByGet('deleteDoorLockUser', { id });
  }

  getDoorLock(id: string) {
    return this.locks.get<DoorLock>('get', { id });
  }

  private list<Row>(call: string, sort: string, page: PageRequest, map: object) {
    const filter: ListFilter = { ...page, sort, dir: 'desc', map };
    return this.passwords.postRows<Row>(call, filter);
  }
}
