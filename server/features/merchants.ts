/*
 * Tells the merchant pages how far an account's collection service has come and hands out the
 * codes to scan. Replies are derived from the account's record at each call, so a changed
 * merchantStatus or activeUserType shows at the next request.
 */
import type {
  AgentPhone,
  ChannelSignUpState,
  UserMerchant,
} from '@/pages/my-merchant/merchant-collection.service';
import { Account, addDemoAccount, perAccount } from '../accounts';
import { storeCode } from '../files';
import { codeAddress } from '../pictures';
import { on } from '../platform';

/** The merchant of an account. Its status is "-1" until somebody has applied for it. */
const merchantOf = ({ record }: Account): UserMerchant => {
  const { phoneNo, merchantStatus, activeEnterpriseName, activeUserType } = record;
  // A channel is "0" only if the service is open and the account is a plain merchant. Status "1"
  // with activeUserType "merchant" gives "0" for ALI and WX; the same status with "merchantAgent"
  // gives "1" for both.
  const isOpen = merchantStatus === '1';
  return {
    name: activeEnterpriseName,
    status: merchantStatus,
    phoneNo,
    // An agent's shop is paid straight through Alipay and WeChat, which it has signed up for.
    type: activeUserType === 'merchantAgent' ? '2' : '1',
    ALI: isOpen && activeUserType === 'merchant' ? '0' : '1',
    WX: isOpen && activeUserType === 'merchant' ? '0' : '1',
  };
};

addDemoAccount('13800000013', '尚未开通的商户 merchant without a collection service', {
  activeUserType: 'merchant',
});

on('GET rest/portal/merchantCollection/getUserMerchant', ({ user }) => merchantOf(user));

const codeOf = perAccount(({ record }) => storeCode(`https://example.com/collect?merchant=${record.id}`));
on('GET rest/portal/merchantCollection/getQr', ({ user }) => codeOf(user));

on('GET rest/pay/alipay2/queryFaceToFaceSign', ({ user }): ChannelSignUpState => ({
  msg: '待签约，请使用商户支付宝扫描二维码完成当面付签约',
  base64: codeAddress(`https://example.com/sign/alipay?merchant=${user.record.id}`),
}));

const weChatCodeOf = perAccount(({ record }) =>
  storeCode(`https://example.com/sign/wechat?merchant=${record.id}`),
);
on('GET rest/pay/wxPayV3/queryApplyStatus', ({ user }): ChannelSignUpState => ({
  msg: '待账户验证',
  url: weChatCodeOf(user),
}));

// Only a plain merchant gets an agent's number. For other account types agent is null, so callers
// need to handle that, while office is filled in for everyone.
on('GET rest/portal/merchantAgent/getAgentPhone', ({ user }): AgentPhone => ({
  agent: user.record.activeUserType === 'merchant' ? '13958120316' : null,
  office: '057186660000',
}));
