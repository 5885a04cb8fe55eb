import { HttpClient, HttpParams } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ReplyEnvelope } from '@/kit/replies';
import { SysConfigs } from '@/kit/sys-configs';
import { UserRecord } from '@/providers/user-record';

/** A number, and the text message with which its owner proves to be that. */
export interface ProvenPhone {
  userAccount: string;
  code: string;
  /** Names the text message that brought the code. */
  smsToken: string;
}

export interface RegisterData {
  phoneNo: string;
  smsNum: string;
  userPassword: string;
  userPassword1: string;
}

@Injectable({ providedIn: 'root' })
export class LoginService {
  private readonly http = inject(HttpClient);
  private readonly portal = inject(SysConfigs).SERVER_PORTAL;

  login(userAccount: string, userPassword: string) {
    // The one call whose body is a form and not JSON.
    const form = new HttpParams({ fromObject: { userAccount, userPassword } });
    return this.http.post<ReplyEnvelope<UserRecord>>(`${this.portal}user/login4LesseeApp`, form);
  }

  /** `valid` says that the number is free: no account has it. */
  isValidAccount(phoneNo: string) {
    return this.http.get<ReplyEnvelope<{ valid?: boolean }>>(`${this.portal}user/checkPhoneNoIsExist`, {
      params: { phoneNo },
    });
  }

  sendSms(phoneNo: string) {
    return this.http.get<ReplyEnvelope<string>>(`${this.portal}captcha/sendSmsCode`, {
      params: { phoneNo },
    });
  }

  checkVerifySmsCaptcha({ userAccount, code, smsToken }: ProvenPhone) {
    return this.http.get<ReplyEnvelope>(`${this.portal}captcha/verifySmsCaptcha`, {
      params: { phoneNo: userAccount, smsCaptcha: code, smsToken },
    });
  }

  register(smsToken: string, data: RegisterData & { activeUserType: string }) {
    return this.http.post<ReplyEnvelope<UserRecord>>(`${this.portal}user/createUser`, data, {
      params: { smsToken },
    });
  }

  changePassword(userAccount: string, password: string) {
    return this.http.get<ReplyEnvelope<{ id?: string }>>(`${this.portal}user/setUpPassword`, {
      params: { userAccount, password },
    });
  }
}
