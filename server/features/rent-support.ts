/*
 * Lists the rent support cards of a tenant and activates the nine-fold card. Coupons and the
 * present red packet take their state from the shared subsidies set on each request, so a change
 * there shows in the next list. The nine-fold card has its own state per account, which the list
 * and the activation share.
 */
import type { RentSupportCard, SubsidyRedPacket } from '@/pages/card-list/card-list.service';
import { parks, perAccount } from '../accounts';
import { dayFromToday } from '../clock';
import { Refusal, on } from '../platform';
import { subsidies } from '../rent';

const office = { parkId: parks[0]?.id, parkName: parks[0]?.name };

/** Six red packets, one a month. That of the present month is what a bill can be lowered by. */
const packets = (): SubsidyRedPacket[] =>
  [4, 4, subsidies.has('subsidy-1') ? 0 : 4, 3, 3, 3].map((receiveStatus, month) => ({
    redPacketMoney: 500,
    receiveStatus,
    startTime: dayFromToday(month * 30 - 70),
    endTime: dayFromToday(month * 30 - 41),
    remark: receiveStatus === 3 ? '每月只能使用一个红包，本红包尚未到使用时间' : null,
  }));

/** The nine-fold card waits to be activated (1) until it can be used (2). */
const nineOf = perAccount(() => ({ receiveStatus: 1 }));

on('GET rest/portal/couponActivity/groupCardList', ({ user }): RentSupportCard[] => {
  // Only the tenancy with this id has cards; others get an empty list, not a refusal.
  if (user.record.activeTenantryId !== 'tenancy-1') return [];
  const coupon = (id: string): RentSupportCard => ({
    couponType: 'rent_coupon',
    money: 100,
    parkName: office.parkName,
    object: { receiveStatus: subsidies.has(id) ? 0 : 4 },
  });
  // Six packets of 500 make up the 3000. The one at index 2 is running: it starts at 2 * 30 - 70 =
  // -10 days and ends 19 days from now, while index 3 starts in 20.
  return [
    { couponType: 'nine_discount', object: nineOf(user) },
    coupon('coupon-1'),
    coupon('coupon-2'),
    {
      couponType: 'subsidy',
      type: 'more',
      money: 3000,
      receiveStatus: 0,
      purpose: 'OFFICE_SHOP',
      contractId: 'contract-11',
      object: packets(),
      ...office,
    },
    {
      couponType: 'subsidy',
      type: 'more',
      money: 1200,
      receiveStatus: 4,
      purpose: 'APARTMENT',
      object: Array.from({ length: 6 }, () => ({ redPacketMoney: 200, receiveStatus: 4 })),
    },
    { couponType: 'subsidy', money: 800, receiveStatus: 0, purpose: 'CURRENCY', giveFlag: 1 },
  ];
});

on('POST rest/portal/couponActivity/firstActivate', ({ user }) => {
  const nine = nineOf(user);
  // After the first activation the status is 2, so a second one is refused.
  if (nine.receiveStatus !== 1) throw new Refusal('您的九折券已激活');
  nine.receiveStatus = 2;
});
