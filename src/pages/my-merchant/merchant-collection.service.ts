import { Injectable } from '@angular/core';
import { orNothing, silent } from '@/kit/replies';
import { ServerCalls } from '@/providers/server-calls';

/** A merchant that collects payments through the platform, as its own user sees it. */
export interface UserMerchant {
  name?: string | null;
  /** "-1" not applied, "0" opening, "1" open, "2" failed, "3" closed. */
  status?: string | number | null;
  phoneNo?: string | null;
  /** "0" while the merchant has yet to sign up for Alipay. */
  ALI?: string | number | null;
  /** The same for WeChat. */
  WX?: string | number | null;
  /** "1" collects through an account with the platform's payment channel, "2" straight through Alipay and WeChat. */
  type?: string | null;
}

/** The state of the sign-up for a channel, and the QR code that continues it. */
export interface ChannelSignUpState {
  msg?: string | null;
  /** Alipay's picture, as a data URL. */
  base64?: string | null;
  /** The address of WeChat's picture. */
  url?: string | null;
}

/** Who a merchant can call. */
export interface AgentPhone {
  agent?: string | null;
  office?: string | null;
}

/** The merchant of the signed-in user. The servers know who that is, so no call names it. */
@Injectable({ providedIn: 'root' })
export class MerchantCollectionService {
  private readonly portal = new ServerCalls('SERVER_PORTAL');
  private readonly pay = new ServerCalls('SERVER_PAY');

  getUserMerchant() {
    return this.portal.get<UserMerchant>('merchantCollection/getUserMerchant', {}, silent);
  }

  /** The address of the picture with the code that customers pay by. */
  getQr() {
    return this.portal.get<string>('merchantCollection/getQr');
  }

  queryFaceToFaceSign() {
    return this.pay.get<ChannelSignUpState>('alipay2/queryFaceToFaceSign').pipe(orNothing);
  }

  queryApplyStatus() {
    return this.pay.get<ChannelSignUpState>('wxPayV3/queryApplyStatus').pipe(orNothing);
  }

  getAgentPhone() {
    return this.portal.get<AgentPhone>('merchantAgent/getAgentPhone');
  }
}
