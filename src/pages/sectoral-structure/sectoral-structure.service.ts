import { Injectable } from '@angular/core';
import { ListFilter } from '@/kit/replies';
import { ServerCalls } from '@/providers/server-calls';

/** A department in a list. */
export interface DepartmentNode {
  id: string;
  deptName: string;
  /** The person at its head. */
  changerName?: string | null;
  /** True for a department that has others below it, in spite of its name. */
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
  /** The requirements of the position, as HTML. */
  conditions: string;
  /** The duties of the position, as HTML. */
  duty: string;
  enterpriseId?: string;
}

/** The account of somebody who works for a company. */
export interface StaffAccount {
  id: string;
  /** The platform's user, who may work for several companies. */
  userId: string;
  account: string;
  psw?: string;
  phone: string;
  userName: string;
  /** Whether the person has all rights. */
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
  /** "0" while the account is enabled. */
  userStatus?: string;
}

export interface StaffFilter {
  accountLike: string;
  userName: string;
  userStatus: string;
  isLeave: string;
  deleteStatus: string;
}

/** Who has the account that was typed into the form. */
export interface AccountCheckReply {
  /** The platform's user; empty when nobody has the account. */
  id?: string | null;
  /** "repeat" for somebody who already works for the company. */
  activeUserType?: string | null;
}

/** A record to be saved. A new one has no id yet. */
type Draft<Kept> = Omit<Kept, 'id'> & { id: string | null };

/** The departments of a company, with their positions and staff. */
@Injectable({ providedIn: 'root' })
export class SectoralStructureService {
  private readonly server = new ServerCalls('SERVER_PROFILE');

  /** The departments of the top level, all on one page. */
  getOneDeptList(enterpriseId: string) {
    return this.server.get<DepartmentNode[]>('dept/deptTree', { id: '', enterpriseId });
  }

  /** The departments directly below another one. */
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

  /** Takes the id of the staff account, not that of the platform's user. The reply holds the text of the toast. */
  delUser(id: string) {
    return this.server.changeByGet<string>('user/removeUser', { userId: id });
  }

  /** Clears the server's cache of the user's menu. */
  clearUserMenuRedis(userId: string) {
    return this.server.changeByGet('parkRole/clearUserMenuRedis', { userId });
  }
}
