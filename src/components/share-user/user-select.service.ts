import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ReplyEnvelope } from '@/kit/replies';
import { SysConfigs } from '@/kit/sys-configs';

/** A person, or a department that people are in: only departments carry `isLeaf`, be it null. */
export interface PersonNode {
  id: string;
  name: string;
  activeEnterpriseId?: string;
  isLeaf?: boolean | null;
}

const fields = { user: 'userName', dept: 'deptName', account: 'account' };
type SearchType = keyof typeof fields;

@Injectable({ providedIn: 'root' })
export class UserSelectService {
  private readonly http = inject(HttpClient);
  private readonly base = inject(SysConfigs).SERVER_PROFILE;

  /** What is in a department; without one, the top level. */
  get(id = '', name = '') {
    return this.http.get<ReplyEnvelope<PersonNode[]>>(`${this.base}dept/deptUserTree`, {
      params: { id, name },
    });
  }

  searchUser(searchType: SearchType, text: string) {
    return this.http.post<ReplyEnvelope<PersonNode[]>>(`${this.base}user/searchList`, {
      [fields[searchType]]: text,
    });
  }
}
