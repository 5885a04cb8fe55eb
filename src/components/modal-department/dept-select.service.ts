import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ReplyEnvelope } from '@/kit/replies';
import { SysConfigs } from '@/kit/sys-configs';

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
  private readonly http = inject(HttpClient);
  private readonly base = `${inject(SysConfigs).SERVER_PROFILE}dept/`;

  getDept(call: 'searchHrDepts' | 'searchDepts', query: DepartmentQuery) {
    return this.http.post<ReplyEnvelope<DepartmentNode[]>>(this.base + call, query);
  }
}
