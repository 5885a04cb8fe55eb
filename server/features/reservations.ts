import type { NewReservation, ReservationFilter, RoomReservation } from '@/pages/park/reservations.service';
import { firstTenant, perAccount } from '../accounts';
import { day, dayFromToday, dayText, timeText } from '../clock';
import { whenPaid } from '../orders';
import { Content, Filter, Refusal, matches, on, onAnyone, pageOf } from '../platform';
import { finderParks } from './parks';

const reservations = new Map<string, RoomReservation>();

function keep(reservation: NewReservation, given: Partial<RoomReservation> = {}) {
  const number = reservations.size + 1;
  const kept: RoomReservation = {
    ...reservation,
    id: `reservation-${number}`,
    orderNo: `YD${dayText().replaceAll('-', '')}${String(number).padStart(4, '0')}`,
    cover: finderParks.flatMap(({ rooms }) => rooms).find(({ id }) => id === reservation.roomId)?.cover,
    createTime: timeText(),
    depositOverdueDay: dayFromToday(reservation.depositOverdueNum ?? 0),
    status: 1,
    payStatus: 0,
    noticeType: 0,
    handleType: 0,
    ...given,
  };
  reservations.set(kept.id, kept);
  return kept;
}

/** Status, paid, noticed and handled of what the first tenant has reserved so far, the latest first. */
const states: [number, number | null, number, number][] = [
  [1, 0, 0, 0],
  [1, 1, 1, 0],
  [0, 0, 1, 1],
  [1, 1, 1, 1],
  [1, null, 0, 0],
  ...Array.from({ length: 8 }, (): [number, number, number, number] => [1, 1, 1, 1]),
];

/** The latest first. */
const reservationsOf = perAccount((account): RoomReservation[] =>
  account === firstTenant
    ? states.map(([status, payStatus, noticeType, handleType], index) => {
        const park = finderParks[index + 3];
        const room = park?.rooms[0];
        const made = Date.now() - (index * 9 + 0.01) * day;
        return keep(
          {
            parkId: park?.id,
            parkName: park?.parkName,
            buildingName: index === 2 ? '' : room?.buildingName,
            roomNo: room?.roomCode,
            roomId: room?.id ?? '',
            payAmount: room?.deposit,
            contactName: index % 2 ? '沈佳怡' : '陈宇',
            telePhone: index % 2 ? '13705718899' : '13800000001',
          },
          {
            status,
            payStatus,
            noticeType,
            handleType,
            createTime: timeText(made),
            depositOverdueDay: dayText(made + 7 * day),
          },
        );
      })
    : [],
);

function find(id: string | undefined) {
  const reservation = reservations.get(id ?? '');
  if (!reservation) throw new Refusal('该预订不存在');
  return reservation;
}

on('GET rest/portal/subscription/subscriptionClose', () => 30);

on<NewReservation>('POST rest/portal/subscription/createForApp', ({ body, user }) => {
  if (!/^1\d{10}$/.test(body.telePhone)) throw new Refusal('联系电话格式不正确');
  const reservation = keep(body);
  reservationsOf(user).unshift(reservation);
  return reservation;
});

on<Filter<ReservationFilter>>('POST rest/portal/subscription/myListForApp', ({ body, user }) =>
  pageOf(
    reservationsOf(user).filter((reservation) => matches(reservation, body.map)),
    { ...body, dir: undefined },
  ),
);

on('GET rest/portal/subscription/get', ({ query }) => find(query['id']));

whenPaid('ROOMSUBSCRIPTION', ({ relDocId }) => {
  find(relDocId).payStatus = 1;
});

/** The web page of the subsidies. What is tapped on it is told to the app. */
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
