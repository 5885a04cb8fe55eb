import { Injectable } from '@angular/core';
import { Time } from '@/kit/dates';
import { FilterMap, PageRequest } from '@/kit/replies';
import { ServerCalls } from '@/providers/server-calls';

/** An agent or partner of the platform. The application form has the same fields. */
export interface MerchantAgent {
  /** Empty in a new application. */
  id: string;
  name: string;
  companyName: string;
  /** A mobile number. */
  contact: string;
}

/** A month's reward of the signed-in partner. */
export interface RewardStatement {
  yearMonth: string;
  /** What was collected in the month, in yuan. */
  total: number | string | null;
  /** The reward for it, in yuan. */
  money: number | string | null;
  remark?: string | null;
  /** "1" paid out, "0" not yet. */
  payStatus: string | null;
}

/** A merchant that a partner brought in. */
export interface InvitedMerchant {
  enterpriseId: string;
  enterpriseName: string;
  /** Since when it collects payments. */
  createTime?: Time | null;
  /** The fee, in per cent. */
  rate?: number | string | null;
  /** The account, which is the phone number. */
  userAccount: string;
}

export interface MerchantPayment {
  /** Whom it was paid to; only where the payments of several merchants are listed. */
  name?: string | null;
  payFinishTime: string;
  /** In yuan. */
  orderAmount: number | string;
}

/** Months such as "2026-05". */
export interface MonthRange {
  timeFrom: string;
  timeTo: string;
}

/** Whose payments are listed: those of one merchant in some months, or of all that an agent brought in. */
export type PaymentFilter =
  | ({ enterpriseId: string } & FilterMap<MonthRange & { startFinishDate: string; endFinishDate: string }>)
  | { createId: string };

const newestFirst = { dir: 'desc', sort: 'createTime' } as const;

/** The merchants that the signed-in agent or partner brought in, and the rewards for them. */
@Injectable({ providedIn: 'root' })
export class PartnerService {
  private readonly agents = new ServerCalls('SERVER_PORTAL', 'merchantAgent/');
  private readonly pay = new ServerCalls('SERVER_PAY');

  getByLoginUser() {
    return this.agents.get<MerchantAgent>('getByLoginUser');
  }

  /** The address of the picture with which an agent invites merchants. */
  getQr(id: string) {
    return this.agents.get<string>('getQr', { id });
  }

  /** The code by which the invitation page knows the signed-in partner. */
  getQrByLoginUser() {
    return this.agents.get<string>('getQrByLoginUser');
  }

  save(agent: MerchantAgent) {
    return this.agents.change(agent.id ? 'edit' : 'add', agent);
  }

  rewards(page: PageRequest) {
    return this.pay.postRows<RewardStatement>('merchantAgentRecord/listByPartner', {
      ...page,
      map: {},
      dir: 'desc',
    });
  }

  /** The merchants of the signed-in partner, or of the agent named. */
  merchants(page: PageRequest, map: { createId?: string } = {}) {
    return this.pay.postRows<InvitedMerchant>('userMerchant/listByAgent', {
      ...page,
      map,
      ...newestFirst,
    });
  }

  /** The merchants that seem to have stopped collecting. */
  churnedMerchants(page: PageRequest) {
    return this.pay.postRows<InvitedMerchant>('userMerchant/expireListByAgent', {
      ...page,
      map: {},
      ...newestFirst,
    });
  }

  payments(page: PageRequest, map: PaymentFilter) {
    return this.pay.postRows<MerchantPayment>('bankOrder/monthListByMerchantWxAli', { ...page, map });
  }

  paymentTotal(map: PaymentFilter) {
    return this.pay.post<number | string>('bankOrder/monthTotalByMerchantWxAli', map);
  }
}
