/*
 * Holds the tiles of the service home as constant data. `ContactPage` filters the first list by
 * the features of the user and passes the second on whole. `page` has a second use there as the
 * key of the waiting counts, so renaming `MyBillsPage` or `WaterElectricityRechargePage` here
 * means renaming it in `countWaiting` too. `satisfies` checks the feature names against `MenuMap`
 * while `as const` keeps the exact texts as types.
 */
import { MenuMap } from '@/providers/user-record';

/** What the tab 缴费 offers; a tile is shown when the server has set any of its features. */
export const payTiles = [
  { label: '租金/物业费', page: 'MyBillsPage', icon: 'icon-wodedingdan', features: ['paynoticeOnline'] },
  {
    label: '水电充值',
    page: 'WaterElectricityRechargePage',
    icon: 'icon-shuidianguanli',
    features: ['waterAndElectricity'],
  },
  {
    label: '月租车充值',
    page: 'ParkingRechargePage',
    icon: 'icon-tingchechongzhi',
    features: ['cardrecharge', 'cardRechargeLessee'],
  },
  {
    label: '停车优惠券',
    page: 'ElectronicCouponsPage',
    icon: 'icon-goumaiquan',
    features: ['cardcouponinfo'],
  },
  { label: '我的订单', page: 'MyPayOrderPage', icon: 'icon-zhifudingdan', features: ['my-pay-order'] },
  { label: '临时支付', page: 'ProxyPayPage', icon: 'icon-zhifuzhongxin', features: ['OfflinePay'] },
  { label: '退房申请', page: 'CheckoutappyPage', icon: 'icon-lishituifang', features: ['unLocated'] },
  { label: '员工管理', page: 'StaffManagement', icon: 'icon-renyuanguanli', features: ['leaseRelation'] },
  {
    label: '月卡申请',
    page: 'CardInfoApplyPage',
    icon: 'icon-qiapianguanli',
    features: ['cardInfoApplyTen'],
  },
] as const satisfies { label: string; page: string; icon: string; features: (keyof MenuMap)[] }[];

/**
 * These have no `features`, so they do not depend on what the server has set.
 */
export const residenceTiles = [
  { label: '智能门锁', page: 'SmartDoorlockPage', icon: 'icon-zhinengmensuo' },
  { label: '租房信息', page: 'HomePage', icon: 'icon-dasha' },
] as const;
