import { Injectable, inject } from '@angular/core';
import { map } from 'rxjs';
import { withObject } from '@/kit/replies';
import { SysConfigs } from '@/kit/sys-configs';
import { ServerCalls } from '@/providers/server-calls';

/** Proves that somebody holds the phone of a merchant's administrator. */
@Injectable({ providedIn: 'root' })
export class VerificationIdentityService {
  private readonly pay = new ServerCalls('SERVER_PAY', 'helipay/payRegister/');
  private readonly captcha = new ServerCalls('SERVER_PORTAL', 'captcha/');
  private readonly site = inject(SysConfigs).SYSTEM_BASE;

  getAdminUserPhoneNo(adminUserId: string) {
    return this.pay.get<string>(`getAdminUserPhoneNo/${encodeURIComponent(adminUserId)}`);
  }

  /** Returns the token of a new picture code. The reply has it beside its `object`. */
  refreshImgCaptcha() {
    return this.captcha
      .get('getImgToken')
      .pipe(map((reply) => ('imgToken' in reply ? String(reply.imgToken ?? '') : '')));
  }

  pictureOf(imgToken: string) {
    return `${this.site}/rest/portal/captcha/getImgCaptcha?${new URLSearchParams({ imgToken })}`;
  }

  /** Sends a text-message code if the picture code is right, and returns the token to verify it with. */
  sendSms(phoneNo: string, imgToken: string, imgCaptcha: string) {
    return this.captcha
      .changeByGet<string>('sendSms', { imgToken, imgCaptcha, phoneNo, isMobile: false })
      .pipe(map(withObject));
  }

  verifySmsCaptcha(smsToken: string, smsCaptcha: string, phoneNo: string) {
    return this.captcha.get('verifySmsCaptcha', { smsToken, smsCaptcha, phoneNo });
  }
}
