import { CashCoupon } from '../coupon-tab.service';

export const couponTabs = ['未使用', '已赠送', '已使用', '过期'] as const;
type CouponTab = (typeof couponTabs)[number];

const tabs: Partial<Record<string, CouponTab>> = {
  0: '未使用',
  2: '未使用',
  5: '已赠送',
  6: '过期',
  8: '已使用',
};

/** The tab that lists a coupon. There is none for a coupon that is being sold or paid with. */
export const tabOf = ({ status, label }: Pick<CashCoupon, 'status' | 'label'>) =>
  String(status) === '1' && String(label) === '0' ? '未使用' : tabs[status];

/** An activated coupon may be passed on a few times. */
export const mayGive = (coupon: Pick<CashCoupon, 'status' | 'label' | 'remainNumOfTransfers'>) =>
  tabOf(coupon) === '未使用' && String(coupon.status) !== '0' && coupon.remainNumOfTransfers > 0;

const uses: Partial<Record<string, string>> = {
  CLOUD_SERVICES: '云服务现金券',
  INTELLECT_PARKING: '停车设备现金券',
  INTELLECT_INVOICING: '智能开票现金券',
};
/** Two kinds of coupon share a code; the third character of their names tells them apart. */
const equipment: Partial<Record<string, string>> = { 硬: '硬件通用现金折扣', 水: '智能水电现金折扣' };

/** What a coupon is good for, in words. */
export function useOf({ couponUseType, couponName }: Pick<CashCoupon, 'couponUseType' | 'couponName'>) {
  const use =
    couponUseType === 'INTELLECT_HYDROPOWER' ? equipment[couponName?.[2] ?? ''] : uses[couponUseType];
  return use ?? couponUseType;
}

/** A phone number without its middle. */
export const maskAccount = (account: string | null | undefined) =>
  account ? `${account.slice(0, 3)}****${account.slice(7, 11)}` : '';
