import { HttpParams } from '@angular/common/http';
import { Injectable } from '@angular/core';
import { map } from 'rxjs';
import { withObject } from '@/kit/replies';
import { ServerCalls } from '@/providers/server-calls';
import { UserRecord } from '@/providers/user-record';

/** A phone number with the code that was sent to it, which proves that the person owns it. */
export interface ProvenPhone {
  userAccount: string;
  code: string;
  /** Identifies the text message with the code. */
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
  private readonly portal = new ServerCalls('SERVER_PORTAL');

  login(userAccount: string, userPassword: string) {
    // The one call whose body is a form and not JSON.
    const form = new HttpParams({ fromObject: { userAccount, userPassword } });
    return this.portal.post<UserRecord>('user/login4LesseeApp', form).pipe(map(withObject));
  }

  /** `valid` says that the number is free: no account has it. */
  isValidAccount(phoneNo: string) {
    return this.portal.get<{ valid?: boolean }>('user/checkPhoneNoIsExist', { phoneNo });
  }

  sendSms(phoneNo: string) {
    return this.portal.changeByGet<string>('captcha/sendSmsCode', { phoneNo }).pipe(map(withObject));
  }

  checkVerifySmsCaptcha({ userAccount, code, smsToken }: ProvenPhone) {
    return this.portal.get('captcha/verifySmsCaptcha', { phoneNo: userAccount, smsCaptcha: code, smsToken });
  }

  register(smsToken: string, data: RegisterData & { activeUserType: string }) {
    return this.portal
      .change<UserRecord>('user/createUser', data, {
        params: { smsToken },
      })
      .pipe(map(withObject));
  }

  changePassword(userAccount: string, password: string) {
    return this.portal.changeByGet<{ id?: string }>('user/setUpPassword', { userAccount, password });
  }
}
