import { Injectable, inject } from '@angular/core';
import { EMPTY, map, of, switchMap } from 'rxjs';
import { Time } from '@/kit/dates';
import { FilterMap, Outcome, PageRequest, withId } from '@/kit/replies';
import { accepted } from '@/providers/accepted';
import { BankOrder, BankOrderService } from '@/providers/bank-order-service';
import { Dialogs } from '@/providers/dialogs';
import { ServerCalls } from '@/providers/server-calls';

/** The server may send its codes as numbers or as texts. */
type Code = number | string | null;

/** What is sent to reserve a room. */
export interface NewReservation {
  parkId?: string | null;
  parkName?: string | null;
  adminUserId?: string | null;
  roomNo?: string | null;
  buildingId?: string | null;
  buildingName?: string | null;
  /** The deposit, in yuan, and the number of days that it holds the room. */
  payAmount?: number | null;
  depositOverdueNum?: number | null;
  roomId: string;
  telePhone: string;
  contactName: string;
}

export interface RoomReservation extends NewReservation {
  id: string;
  orderNo: string;
  cover?: string | null;
  createTime?: Time | null;
  /** When the deposit expires. */
  depositOverdueDay?: string | null;
  /** 1 for a reservation that was made, 0 for one that failed. */
  status?: Code;
  /** These three are 1 for yes. */
  payStatus?: Code;
  noticeType?: Code;
  handleType?: Code;
}

export type ReservationFilter = Record<
  'roomNo' | 'contactName' | 'telePhone' | 'buildingName' | 'parkName',
  string
>;

@Injectable({ providedIn: 'root' })
export class ReservationsService {
  private readonly reservations = new ServerCalls('SERVER_PORTAL', 'subscription/');
  private readonly orders = inject(BankOrderService);
  private readonly dialogs = inject(Dialogs);
  private readonly whenAccepted = accepted();

  /** Within how many minutes a reservation has to be paid. */
  subscriptionClose() {
    return this.reservations.get<number>('subscriptionClose');
  }

  createForApp(reservation: NewReservation) {
    return this.reservations.change<RoomReservation>('createForApp', reservation).pipe(map(withId));
  }

  getRecordList(page: PageRequest, fields: FilterMap<ReservationFilter>) {
    const body = { ...page, dir: 'desc', map: fields };
    return this.reservations.postRows<RoomReservation>('myListForApp', body);
  }

  getParkData(id: string) {
    return this.reservations.get<RoomReservation>('get', { id }).pipe(map(withId));
  }

  /** Creates the bank order for a deposit. A refusal is shown as an alert and emits nothing. */
  generateOrder4App({ id, orderNo }: RoomReservation, deposit: number | null | undefined) {
    const amount = Number(deposit ?? NaN);
    return this.orders
      .generateOrder4App({
        relDocId: id,
        orderTitle: '预订缴费',
        orderDesc: '预订缴费',
        relDocType: 'ROOMSUBSCRIPTION',
        orderTotalAmount: amount,
        orderAmount: amount,
        clientSource: 'APP',
        integral: 0,
        deductionMoney: 0,
        relDocCode: orderNo,
      })
      .pipe(
        switchMap((reply: Outcome<BankOrder> & { error?: number | null }) => {
          if (reply.status === 0 || !(Number(reply.error) > 0)) return of(reply);
          void this.dialogs.confirm(reply.message ?? '');
          return EMPTY;
        }),
        this.whenAccepted,
      );
  }
}
