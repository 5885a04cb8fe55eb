import { Injectable, inject } from '@angular/core';
import { Observable, map } from 'rxjs';
import { AttachmentRecord } from '@/kit/attachment';
import { Time } from '@/kit/dates';
import { ListFilter, ListReply, ReplyEnvelope, rowsIn, successful, withObject } from '@/kit/replies';
import { KeyValueStorage } from '@/platform/storage';
import { ServerCalls } from '@/providers/server-calls';

export interface InviteCode {
  inviteCode: string;
  /** QR codes that lead to the registration. Only the first one is used. */
  qrCode?: Pick<AttachmentRecord, 'requestLink'>[] | null;
}

export interface InviteRelation {
  /** 2 once the invited person has joined. */
  status: number | string;
  invitedUserPhone: string;
}

/** What somebody earns when a party that they invited places an order. */
export interface CashReward {
  id: string;
  inviteParkName: string;
  rewardAmount: number | null;
  rewardStartTime?: Time | null;
  rewardEndTime?: Time | null;
}

export interface RewardOrder extends CashReward {
  /** 1 once the reward was paid out. */
  settlementStatus: number | string | null;
  settlementTime?: Time | null;
  orderTime: Time;
  orderTotalAmount: number;
}

export interface CashCoupon {
  id: string;
  couponName?: string | null;
  /** What the coupon can pay for. */
  couponUseType: string;
  status: number | string;
  label?: number | string | null;
  /** The face value in yuan. */
  fullReduction: number;
  /** In tenths of the price: 8.5 takes off 15 per cent. */
  discountAmount?: number | null;
  lastTime?: Time | null;
  /** The account that the coupon was given to. */
  buyerAccount?: string | null;
  inviteAccount?: string | null;
  invitedAccount?: string | null;
  /** How many more times it may be given away. */
  remainNumOfTransfers: number;
}

export interface GiftReceiver {
  userAccount: string;
  adminUserId: string;
}

/** The rows of a list that loads in one page. */
export const allRows = <Row>(replies: Observable<ReplyEnvelope<ListReply<Row>>>) =>
  replies.pipe(
    successful,
    map((list) => rowsIn(list?.collection)),
  );

/** The invitation activity: the person's code, whom they invited, and what they got for it. */
@Injectable({ providedIn: 'root' })
export class InvitationService {
  private readonly portal = new ServerCalls('SERVER_PORTAL');
  private readonly storage = inject(KeyValueStorage);

  /** Whether the person has a code. */
  checkHaveCode() {
    return this.portal.get<number | string>('activeInviteCode/checkHaveCode', this.person()).pipe(
      successful,
      map((has) => String(has) === '1'),
    );
  }

  getByUserId() {
    return this.portal.get<InviteCode>('activeInviteCode/getByUserId', this.person()).pipe(map(withObject));
  }

  /** Makes the person's code. */
  add() {
    return this.portal.change<InviteCode>('activeInviteCode/add', this.person()).pipe(map(withObject));
  }

  relation() {
    return this.listAll<InviteRelation>('activeInviteRelation/list', this.person(), 2000);
  }

  reward() {
    return this.listAll<CashReward>('userCashReward/fullList', this.person());
  }

  /** All rewards together, in yuan. */
  amount() {
    return this.portal.post<number>('userCashReward/countRewardAmount', this.person());
  }

  getReward(id: string) {
    return this.portal.get<RewardOrder>('userCashReward/fullGet', { id });
  }

  couponManage() {
    return this.listAll<CashCoupon>('userCouponManage/list', this.person());
  }

  findCanGiveGiftUser(userAccountLike: string) {
    return this.listAll<GiftReceiver>('parkRenew/findCanGiveGiftUser', { userAccountLike });
  }

  /** A refusal can have the status 0, too: then `object` holds the reason. After a gift `object` is empty. */
  giveCoupon(receiverId: string, couponId: string) {
    return this.portal.changeByGet<string>('userCouponManage/giveCoupon', { receiverId, couponId });
  }

  private person() {
    return { userId: this.storage.get('userId') };
  }

  /** The newest first. */
  private listAll<Row>(call: string, fields: Record<string, unknown>, pageSize = 3000) {
    const filter: ListFilter = { map: fields, page: 1, pageSize, dir: 'desc', sort: 'createTime' };
    return this.portal.postRows<Row>(call, filter);
  }
}
