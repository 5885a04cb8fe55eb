import { PageStack } from '@/navigation/page-stack';
import { UserRecord } from '@/providers/user-record';
import { IconName } from '@/widgets/icon/drawings';

type Selected<Name> = Name extends `${infer Icon}-selected` ? Icon : never;
/** An icon that has a second form for the selected tab. */
type TabIcon = Selected<IconName>;

/** A tab: its caption and icon, and how the page at its root is opened when the tab is first selected. */
export interface TabRoot {
  tabTitle: string;
  tabIcon: TabIcon;
  /** Whether it shows the badge with the number of unread notifications. */
  hasMessages?: boolean;
  open: (stack: PageStack) => Promise<boolean>;
}

/** One page serves three tabs; its parameter `tab` names the present one. */
const service = (tabTitle: string, tab: 'tab-pay' | 'tab-parking' | 'tab-residence'): TabRoot => ({
  tabTitle,
  tabIcon: tab,
  open: (stack) => stack.setRoot('ContactPage', { tab }),
});
const merchant: TabRoot = {
  tabTitle: '商户',
  tabIcon: 'tab-merchant',
  open: (stack) => stack.setRoot('MyMerchant'),
};
const partner: TabRoot = {
  tabTitle: '合作推广',
  tabIcon: 'tab-cooperation',
  open: (stack) => stack.setRoot('CooperativePromotion'),
};
const tenant: TabRoot[] = [
  service('缴费', 'tab-pay'),
  service('临时停车', 'tab-parking'),
  { tabTitle: '园区商城', tabIcon: 'tab-shop', open: (stack) => stack.setRoot('ParkShopPage') },
  service('物业服务', 'tab-residence'),
  { tabTitle: '我的', tabIcon: 'tab-My', hasMessages: true, open: (stack) => stack.setRoot('LoginPage') },
];

/** The tabs of each kind of user. */
export function tabRootsOf(activeUserType: UserRecord['activeUserType']): TabRoot[] {
  if (activeUserType === 'merchant') return [merchant];
  if (activeUserType === 'merchantAgent' || activeUserType === 'merchantPartner') return [merchant, partner];
  return tenant;
}
