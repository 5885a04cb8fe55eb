import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ReplyEnvelope } from '@/kit/replies';
import { SysConfigs } from '@/kit/sys-configs';

@Injectable({ providedIn: 'root' })
export class ChangePasswordService {
  private readonly http = inject(HttpClient);
  private readonly base = `${inject(SysConfigs).SERVER_PORTAL}user/`;

  verifyPassword(userId: string, oldPassword: string) {
    return this.http.post<ReplyEnvelope<boolean>>(`${this.base}verifyPassword`, { userId, oldPassword });
  }

  updatePassword(userId: string, password: string) {
    return this.http.post<ReplyEnvelope<boolean>>(`${this.base}updatePassword`, { userId, password });
  }
}
