/*
 * Takes room reservations, keeps the rooms held and marks those not paid in time as failed. keep
 * stores a reservation and registers its hold, and isHeld decides from payment and time whether
 * that hold still counts. No timer runs: current sets the failed status when a reservation is
 * read, so reads should go through find or reservationsOf. Payment arrives through whenPaid, which
 * moves the hold from the short payment limit to the deposit's expiry day.
 */
import type { NewReservation, ReservationFilter, RoomReservation } from '@/pages/park/reservations.service';
import { Account, firstTenant } from '../accounts';
import { day, dayText, timeText } from '../clock';
import { whenPaid } from '../orders';
import { Content, Filter, Refusal, matching, on, onAnyone, pageOf, rowWith } from '../platform';
import { finderParks, holds, isFree, roomOf } from './parks';

/** A deposit has to be paid within these minutes. */
const minutesToPay = 30;

/**
 * Both times are kept as text, and isHeld compares them as text, so they must stay in the formats
 * of timeText and dayText.
 */
interface Reservation extends RoomReservation {
  userId: string;
  createTime: string;
  depositOverdueDay: string;
}
/** The latest first. */
const reservations: Reservation[] = [];

/** A reservation holds its room until the deposit is due and, once paid, until the deposit expires. */
const isHeld = ({ status, payStatus, createTime, depositOverdueDay }: Reservation) =>
  payStatus
    ? depositOverdueDay >= dayText()
    : !!status && createTime > timeText(Date.now() - minutesToPay * 60_000);

function keep(
  { record }: Account,
  reservation: NewReservation,
  made = Date.now(),
  state: Partial<Reservation> = {},
) {
  // Numbers come from the list's length and stay unique because nothing is removed from it. The
  // first reservation gets reservation-1 and an orderNo ending in 0001.
  const number = reservations.length + 1;
  const kept: Reservation = {
    ...reservation,
    userId: record.id,
    id: `reservation-${number}`,
    orderNo: `YD${dayText(made).replaceAll('-', '')}${String(number).padStart(4, '0')}`,
    cover: roomOf(reservation.roomId)?.cover,
    createTime: timeText(made),
    depositOverdueDay: dayText(made + (reservation.depositOverdueNum ?? 0) * day),
    status: 1,
    payStatus: 0,
    noticeType: 0,
    handleType: 0,
    ...state,
  };
  reservations.unshift(kept);
  // The hold is a function, so it is worked out anew whenever it is asked. A later reservation of
  // the same room replaces the entry.
  holds.set(kept.roomId, () => isHeld(kept));
  return kept;
}

/** Marks a reservation as failed if it was not paid in time. */
function current(reservation: Reservation) {
  // Only a payStatus of 0 can run out here; null is left alone.
  if (reservation.payStatus === 0 && !isHeld(reservation)) reservation.status = 0;
  return reservation;
}

/** What the first tenant has reserved so far: status, paid, noticed and handled, the latest first. */
const states: [number, number | null, number, number][] = [
  [1, 0, 0, 0],
  [1, 1, 1, 0],
  [0, 0, 1, 1],
  [1, 1, 1, 1],
  [1, null, 0, 0],
  ...Array.from({ length: 8 }, (): [number, number, number, number] => [1, 1, 1, 1]),
];
// Runs from the oldest to the latest because keep puts each one in front; index 12 becomes
// reservation-1 and index 0 reservation-13. Index 0 was made 0.01 days, about 14 minutes, before
// the start, so it can still be paid for roughly 15 minutes.
for (const [index, [status, payStatus, noticeType, handleType]] of [...states.entries()].reverse()) {
  const park = finderParks[index + 3];
  const room = park?.rooms[0];
  keep(
    firstTenant,
    {
      parkId: park?.id,
      parkName: park?.parkName,
      buildingName: index === 2 ? null : room?.buildingName,
      roomNo: room?.roomCode,
      roomId: room?.id ?? '',
      payAmount: room?.deposit,
      depositOverdueNum: room?.depositOverdueDay,
      contactName: index % 2 ? '沈佳怡' : '陈宇',
      telePhone: index % 2 ? '13705718899' : '13800000001',
    },
    Date.now() - (index * 9 + 0.01) * day,
    { status, payStatus, noticeType, handleType },
  );
}

const reservationsOf = ({ record }: Account) =>
  reservations.filter(({ userId }) => userId === record.id).map(current);

const find = (id: string | undefined) => current(rowWith(reservations, id));

on('GET rest/portal/subscription/subscriptionClose', () => minutesToPay);

/** Reserving the same room again before paying continues the unpaid reservation. */
on<NewReservation>('POST rest/portal/subscription/createForApp', ({ body, user }) => {
  if (!/^1\d{10}$/.test(body.telePhone)) throw new Refusal('联系电话格式不正确');
  // This search comes before isFree because the user's own unpaid reservation holds the room too.
  const unpaid = reservationsOf(user).find(
    (one) => one.roomId === body.roomId && !one.payStatus && isHeld(one),
  );
  // The id and createTime stay unless the body carries them, so continuing does not restart the 30
  // minutes.
  if (unpaid) return Object.assign(unpaid, body);
  if (!isFree(body.roomId)) throw new Refusal('该房间已被预订，请选择其他房间');
  return keep(user, body);
});

on<Filter<ReservationFilter>>('POST rest/portal/subscription/myListForApp', ({ body, user }) =>
  pageOf(reservationsOf(user).filter(matching(body.map)), { ...body, dir: undefined }),
);

on('GET rest/portal/subscription/get', ({ query }) => find(query['id']));

whenPaid('ROOMSUBSCRIPTION', ({ relDocId }) => {
  // find has already applied the time limit, so a payment 31 minutes after the reservation meets
  // status 0 and is refused.
  const reservation = find(relDocId);
  if (!reservation.status) throw new Refusal('该预订已超时，请重新预订');
  reservation.payStatus = 1;
});

/** The web page of the subsidies. Its buttons send messages to the app. */
onAnyone(
  'GET /discounts-package',
  () =>
    new Content(
      'text/html; charset=utf-8',
      `<!doctype html><meta name="viewport" content="width=device-width"><title>补贴券</title>
      <style>body { font: 16px sans-serif; padding: 24px; text-align: center; background: #fff0e6 }
      button { display: block; width: 100%; margin: 16px 0; padding: 14px; border: 0; border-radius: 24px; background: #ff6003; color: #fff; font: inherit }</style>
      <h1>创业者租房扶持计划</h1><p>首年租金减免10%，再领最高2250元补贴</p>
      <button data-type="nine_discount">领取补贴券</button><button data-type="cardList">我的卡券</button>
      <button data-type="getNineDiscount">返回首页</button>
      <script>addEventListener('click', ({ target }) => target.dataset.type &&
        parent.postMessage({ couponType: target.dataset.type, id: 'voucher-1', couponName: '租金补贴券' }, '*'));</script>`,
    ),
);
