import { Injectable } from '@angular/core';
import { ServerCalls } from '@/providers/server-calls';

@Injectable({ providedIn: 'root' })
export class ChangePasswordService {
  private readonly server = new ServerCalls('SERVER_PORTAL', 'user/');

  /** Replies whether the password is right. Some servers send 1 or a record instead of true. */
  verifyPassword(userId: string, oldPassword: string) {
    return this.server.post('verifyPassword', { userId, oldPassword });
  }

  /** Replies whether the password was changed, in the same way. */
  updatePassword(userId: string, password: string) {
    return this.server.change('updatePassword', { userId, password });
  }
}
