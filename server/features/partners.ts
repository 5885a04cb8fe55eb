/*
 * Serves a cooperation partner's profile, invitation code, merchants, reward statements and the
 * merchants' payments. partnerOf builds this data from the account's record, and the handlers read
 * or change what it returns, so an added or edited profile lasts only as long as perAccount hands
 * back the same object. Accounts of other user types start with no merchants and an empty agent
 * id. The payment list and its total both go through paymentsFor, so equal filters select equal
 * payments.
 */
import { dateText } from '@/kit/dates';
import { plus, roundDecimal } from '@/kit/money';
import type {
  InvitedMerchant,
  MerchantAgent,
  MerchantPayment,
  PaymentFilter,
  RewardStatement,
} from '@/pages/cooperative-promotion/partner.service';
import { perAccount } from '../accounts';
import { day, isBetween } from '../clock';
import { storeCode } from '../files';
import { Filter, on, pageOf } from '../platform';

const names = [
  '江南小馆',
  '滨江便利店',
  '云端咖啡',
  '老周牛肉面',
  '浙江钱塘江畔特色农产品展销中心（滨江创新产业园店）',
  '小满水果',
  '印象图文打印',
  '禾香包子铺',
  '青柠轻食',
  '园区洗衣房',
  '晨光文具',
  '阿芳理发',
  '乐活健身',
];

/** A partner with the merchants that they brought in, and what each of these collected lately. */
const partnerOf = perAccount(({ record }) => {
  const isPartner = ['merchantAgent', 'merchantPartner'].includes(record.activeUserType ?? '');
  // The rate is null at place 3, the number 0.38 at the other odd places and the text 0.6 at even
  // ones, so a reader has to cope with each form.
  const merchants = (isPartner ? names : []).map((enterpriseName, place): InvitedMerchant => ({
    enterpriseId: `merchant-${place + 1}`,
    enterpriseName,
    createTime: Date.now() - (place * 23 + 4) * day,
    rate: place === 3 ? null : place % 2 ? 0.38 : '0.6',
    userAccount: `139571880${String(place + 10)}`,
  }));
  // Each merchant gets 14 payments three days apart. Amounts lie between 12.80 and 233.93: place 1
  // with count 2 gives (37 + 122) % 190 = 159, and 12.8 + 159 * 1.17 = 198.83.
  const payments = merchants.flatMap(({ enterpriseId, enterpriseName }, place) =>
    Array.from({ length: 14 }, (_, count): MerchantPayment & { enterpriseId: string } => ({
      enterpriseId,
      name: enterpriseName,
      payFinishTime: dateText(Date.now() - (count * 3 + 0.4) * day, 'yyyy-MM-dd HH:mm:ss'),
      orderAmount: roundDecimal(12.8 + ((place * 37 + count * 61) % 190) * 1.17),
    })),
  );
  const agent: MerchantAgent = {
    id: isPartner ? `agent-${record.phoneNo}` : '',
    name: isPartner ? '周明远' : '',
    companyName: '',
    contact: record.phoneNo,
  };
  return { agent, merchants, payments };
});

on('GET rest/portal/merchantAgent/getByLoginUser', ({ user }) => {
  const { agent } = partnerOf(user);
  // An empty id stands for an account that is no partner, which is answered with undefined.
  return agent.id ? agent : undefined;
});
const inviteOf = perAccount(({ record }) => storeCode(`https://example.com/join?agent=${record.id}`));
on('GET rest/portal/merchantAgent/getQr', ({ user }) => inviteOf(user));
on('GET rest/portal/merchantAgent/getQrByLoginUser', ({ user }) => `agent-${user.record.phoneNo}`);

// The id is merged last, so one sent in the body cannot replace it.
on<MerchantAgent>('POST rest/portal/merchantAgent/add', ({ body, user }) => {
  Object.assign(partnerOf(user).agent, body, { id: `agent-${user.record.phoneNo}` });
});
on<MerchantAgent>('POST rest/portal/merchantAgent/edit', ({ body, user }) => {
  Object.assign(partnerOf(user).agent, body);
});

on<Filter>('POST rest/pay/merchantAgentRecord/listByPartner', ({ body, user }) => {
  const months = partnerOf(user).merchants.map((_, place): RewardStatement => {
    const [year = 0, month = 0] = dateText(new Date(), 'yyyy-MM').split('-').map(Number);
    const total = roundDecimal(386_420.5 - place * 21_377.35);
    // The parsed month counts from 1 but Date counts from 0, so month - 2 is the previous month.
    // In March, place 0 gives index 1, February, and place 2 gives -1, which Date turns into
    // December of the year before.
    return {
      yearMonth: dateText(new Date(year, month - 2 - place, 1), 'yyyy-MM'),
      total,
      money: roundDecimal(total * 0.0005),
      remark: place === 1 ? '含两笔跨月退款，已从当月有效交易额中扣除' : null,
      payStatus: place ? '1' : '0',
    };
  });
  return pageOf(months, body);
});

on<Filter>('POST rest/pay/userMerchant/listByAgent', ({ body, user }) =>
  pageOf(partnerOf(user).merchants, body),
);
on<Filter>('POST rest/pay/userMerchant/expireListByAgent', ({ body, user }) =>
  pageOf(partnerOf(user).merchants.slice(4, 7), body),
);

/** The payments that a filter asks for. */
function paymentsFor(user: Parameters<typeof partnerOf>[0], filter: PaymentFilter) {
  const { payments } = partnerOf(user);
  if ('createId' in filter) return payments;
  // An end month such as 2025-02 becomes 2025-02-31, as no month has a later day. An empty timeTo
  // is passed on unchanged.
  const { enterpriseId, timeFrom, timeTo } = filter;
  return payments
    .filter((payment) => payment.enterpriseId === enterpriseId)
    .filter(({ payFinishTime }) => isBetween(payFinishTime, timeFrom, timeTo && `${timeTo}-31`));
}
on<Filter<PaymentFilter>>('POST rest/pay/bankOrder/monthListByMerchantWxAli', ({ body, user }) =>
  pageOf(body.map ? paymentsFor(user, body.map) : [], body),
);
on<PaymentFilter>('POST rest/pay/bankOrder/monthTotalByMerchantWxAli', ({ body, user }) =>
  plus(...paymentsFor(user, body).map(({ orderAmount }) => Number(orderAmount))),
);
