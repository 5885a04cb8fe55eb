import { HttpClient, HttpParams } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ReplyEnvelope } from '@/kit/replies';
import { SysConfigs } from '@/providers/sys-configs';
import { UserRecord } from '@/providers/user-record';

@Injectable({ providedIn: 'root' })
export class LoginService {
  private readonly http = inject(HttpClient);
  private readonly portal = inject(SysConfigs).SERVER_PORTAL;

  login(userAccount: string, userPassword: string) {
    // The one call whose body is a form and not JSON.
    const form = new HttpParams({ fromObject: { userAccount, userPassword } });
    return this.http.post<ReplyEnvelope<UserRecord>>(`${this.portal}user/login4LesseeApp`, form);
  }
}
