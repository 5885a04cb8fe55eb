import { Injectable } from '@angular/core';
import { ListFilter } from '@/kit/replies';
import { ServerCalls } from '@/providers/server-calls';

/** A department as lists have it. */
export interface DepartmentNode {
  id: string;
  deptName: string;
  /** The person at its head. */
  changerName?: string | null;
  /** True for a department with others below it. */
  isLeaf?: boolean | null;
}

export interface DepartmentRecord {
  id: string;
  deptName: string;
  /** Empty at the top level. */
  parentId: string;
  parentName: string;
  /** The person at its head. */
  changerId: string;
  changerName: string;
  phone: string;
  fax: string;
  deptFunction: string;
  remark: string;
  enterpriseId: string;
}

export interface PositionRecord {
  id: string;
  roleName: string;
  deptId: string;
  deptName: string;
  remark: string;
  /** What is expected of whoever takes the position, as HTML. */
  conditions: string;
  /** What is done there, as HTML. */
  duty: string;
  enterpriseId?: string;
}

/** What a company keeps about somebody who works there and may sign in. */
export interface StaffAccount {
  id: string;
  /** The platform's user, who may work for several companies. */
  userId: string;
  account: string;
  psw?: string;
  phone: string;
  userName: string;
  /** Whether they may do everything. */
  admin: boolean;
  idNumber: string;
  deptId: string;
  deptName: string;
  /** The position. */
  roleIds: string;
  roleNames: string;
  email: string;
  /** "0" male, "1" female. */
  sex: string;
  remark: string;
  enterpriseId: string;
  parkId: string;
  parkName: string;
  parkRoleList: readonly unknown[];
  staffType: string;
  /** "0" while the account may be used. */
  userStatus?: string;
}

export interface StaffFilter {
  accountLike: string;
  userName: string;
  userStatus: string;
  isLeave: string;
  deleteStatus: string;
}

/** Who has an account that was typed in. */
export interface AccountCheckReply {
  /** The platform's user; empty when nobody has the account. */
  id?: string | null;
  /** "repeat" for somebody who works for the company already. */
  activeUserType?: string | null;
}

/** A record on its way to the server, which gives a new one its id. */
type Draft<Kept> = Omit<Kept, 'id'> & { id: string | null };

/** The departments of a company, with their positions and staff. */
@Injectable({ providedIn: 'root' })
export class SectoralStructureService {
  private readonly server = new ServerCalls('SERVER_PROFILE');

  /** The departments at the top, all at once. */
  getOneDeptList(enterpriseId: string) {
    return this.server.get<DepartmentNode[]>('dept/deptTree', { id: '', enterpriseId });
  }

  /** Those right below another one. */
  getDeptList(
    filter: ListFilter<{ enterpriseId: string; deptName: string; parentId: string; showParent: 0 }>,
  ) {
    return this.server.postRows<DepartmentNode>('dept/list', filter);
  }

  getDeptDetail(id: string) {
    return this.server.get<DepartmentRecord>('dept/get', { id });
  }

  addDept(department: Draft<DepartmentRecord>) {
    return this.server.change('dept/add', department);
  }

  editDept(department: Draft<DepartmentRecord>) {
    return this.server.change('dept/edit', department);
  }

  delDept(id: string) {
    return this.server.changeByGet('dept/deletes', { ids: id });
  }

  getPosiList(filter: ListFilter) {
    return this.server.postRows<PositionRecord>('role/list', filter);
  }

  /** The positions to choose from: those of a department, or all of the company. */
  getPositionList(map: { deptId: string | null; enterpriseId: string }) {
    return this.getPosiList({ map });
  }

  getPositionDetail(id: string) {
    return this.server.get<PositionRecord>('role/get', { id });
  }

  addPosition(position: Draft<PositionRecord>) {
    return this.server.change('role/add', position);
  }

  editPosition(position: Draft<PositionRecord>) {
    return this.server.change('role/edit', position);
  }

  delPosition(id: string) {
    return this.server.changeByGet('role/deletes', { ids: id });
  }

  getUserList(filter: ListFilter<StaffFilter & { enterpriseId: string; recursionDeptId: string }>) {
    return this.server.postRows<StaffAccount>('user/list', filter);
  }

  getUserDetail(id: string) {
    return this.server.get<StaffAccount>('user/getUserWithRole', { id });
  }

  checkExistUserAccount(userAccount: string, enterpriseId: string) {
    return this.server.get<AccountCheckReply>('user/findUserByAccount', { userAccount, enterpriseId });
  }

  addUser(staff: Draft<StaffAccount>) {
    return this.server.change('user/add', staff);
  }

  editUser(staff: Draft<StaffAccount>) {
    return this.server.change('user/edit', staff);
  }

  /** Takes the id of the staff account, not that of the platform's user. Gives what to tell the person. */
  delUser(id: string) {
    return this.server.changeByGet<string>('user/removeUser', { userId: id });
  }

  /** Has the server look up anew what a user may open. */
  clearUserMenuRedis(userId: string) {
    return this.server.changeByGet('parkRole/clearUserMenuRedis', { userId });
  }
}
