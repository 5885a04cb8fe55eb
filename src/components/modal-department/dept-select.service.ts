import { Injectable } from '@angular/core';
import { ServerCalls } from '@/providers/server-calls';

export interface DepartmentNode {
  id: string;
  name: string;
  deptName: string;
  /** True for a department with others below it. */
  isLeaf?: boolean;
}

/** Either the departments below one, or those at the root. */
export type DepartmentQuery = ({ parentId: string } | { deptByRoot: true; deptName?: string }) & {
  adminUserId?: string;
  parkId?: string;
  enterpriseId?: string;
};

@Injectable({ providedIn: 'root' })
export class DeptSelectService {
  private readonly server = new ServerCalls('SERVER_PROFILE', 'dept/');

  getDept(call: 'searchHrDepts' | 'searchDepts', query: DepartmentQuery) {
    return this.server.post<DepartmentNode[]>(call, query);
  }
}
