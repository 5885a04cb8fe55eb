import { Injectable } from '@angular/core';
import { ServerCalls } from '@/providers/server-calls';

@Injectable({ providedIn: 'root' })
export class ChangePasswordService {
  private readonly server = new ServerCalls('SERVER_PORTAL', 'user/');

  verifyPassword(userId: string, oldPassword: string) {
    return this.server.post<boolean>('verifyPassword', { userId, oldPassword });
  }

  updatePassword(userId: string, password: string) {
    return this.server.change<boolean>('updatePassword', { userId, password });
  }
}
