import { Injectable } from '@angular/core';
import { ServerCalls } from '@/providers/server-calls';

/** A person or a department. Only departments have the field `isLeaf`, even if it is null. */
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
  private readonly server = new ServerCalls('SERVER_PROFILE');

  /** What is in a department; without one, the top level. */
  get(id = '', name = '') {
    return this.server.get<PersonNode[]>('dept/deptUserTree', { id, name });
  }

  searchUser(searchType: SearchType, text: string) {
    return this.server.post<PersonNode[]>('user/searchList', {
      [fields[searchType]]: text,
    });
  }
}
