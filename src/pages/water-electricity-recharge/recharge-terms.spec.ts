/*
 * Checks the arithmetic, the obstacles and the order body of a recharge against one shared price
 * table. The terms helper fills in a complete RechargeTerms, so a case states only what differs.
 * Quantity and amount cases run the same unit total in both directions. The obstacle cases depend
 * on the sequence of checks in obstacleOf, because several can fail at once, and the order cases
 * also fix whether a value is sent as a text or a number.
 */
import { MeterRecord } from './meter';
import {
  RechargeFields,
  RechargeTerms,
  amountFor,
  noLimit,
  obstacleOf,
  quantityFor,
  rechargeOrder,
  surchargeRows,
} from './recharge-terms';

/**
 * Texts and numbers are mixed, so a plain + would join some prices instead of adding them. Water
 * comes to 3.05 + 0.95 = 4, and with an invoice to 3.2 + 0.8 = 4. Electricity comes to 0.82 + 0.05
 * + 0 = 0.87, or 1.2 + 0.1 + 0.035 = 1.335.
 */
const prices = {
  waterPrice: '3.05',
  waterPriceRate: 3.2,
  waterCustomItemsName: '污水处理费',
  waterCustomItemsPrice: '0.95',
  waterCustomItemsPriceRate: '0.8',
  electricityPrice: '0.82',
  electricityPriceRate: '1.2',
  electricityPriceExtraName: '公摊电费',
  electricityPriceExtra: '0.05',
  electricityPriceExtraRate: '0.1',
  electricityCustomItemsPrice: 0,
  electricityCustomItemsPriceRate: '0.035',
};
const terms = (meter: Partial<MeterRecord>, others: Partial<RechargeTerms> = {}): RechargeTerms => ({
  meter: { id: 'meter-1', snNum: '1001', ...meter } as MeterRecord,
  prices,
  invoiced: false,
  limit: noLimit,
  limitText: '',
  minimum: 0,
  ...others,
});
const water = { waterAndElectricity: '1' };
const electricity = { waterAndElectricity: 2 };
const money = { ...electricity, rateType: 'manyRate' };

describe('a recharge', () => {
  // 100 / 0.87 = 114.942… is written as 114.94, and 100 / 1.335 = 74.906… as 74.91. An empty price
  // must not count as 0, or the surcharge alone would sell 10 / 0.95 = 10.53 tons.
  it.each([
    ['of water', terms(water), '100', '25'],
    ['of water with an invoice', terms(water, { invoiced: true }), '100', '25'],
    ['of electricity', terms(electricity), '100', '114.94'],
    ['of electricity with an invoice', terms(electricity, { invoiced: true }), '100', '74.91'],
    ['without surcharges', terms(water, { prices: { waterPrice: 3 } }), '10', '3.33'],
    ['that costs nothing', terms(water, { prices: { waterPrice: 0 } }), '10', ''],
    ['without a price', terms(water, { prices: {} }), '10', ''],
    ['with an empty price', terms(water, { prices: { ...prices, waterPrice: '' } }), '10', ''],
  ])('%s', (_, terms, amount, quantity) => {
    expect(quantityFor(terms, amount)).toBe(quantity);
  });

  // 3 * 1.335 = 4.005 lies exactly on a half cent, which plain binary rounding can lose.
  it.each([
    ['rounds a half cent up', terms(electricity, { invoiced: true }), '3', '4.01'],
    ['adds prices that are texts', terms(water), '25', '100'],
    ['has no amount without a price', terms(water, { prices: {} }), '3', ''],
  ])('%s', (_, terms, quantity, amount) => {
    expect(amountFor(terms, quantity)).toBe(amount);
  });

  it.each(['0', '.', '', '-5', '1e3', '十', '12.345'])('buys nothing for %j', (amount) => {
    expect(quantityFor(terms(water), amount)).toBe('');
    expect(obstacleOf(terms(money), { amount, credit: '', entered: 'amount' })?.text).toBe('请输入正确金额');
  });

  it.each(['100', ' 0.5 ', '12.'])('is allowed for %j', (amount) => {
    expect(obstacleOf(terms(money), { amount, credit: '', entered: 'amount' })).toBeUndefined();
  });

  const blocked = { limit: 0, limitText: '请先缴费' };
  const limited = { limit: 200, limitText: '最多200度' };
  // Where two checks fail, the row shows which one wins: a blocked meter reports its limit text
  // before the empty quantity. The limit itself is still allowed: 200 * 0.87 = 174 passes, 200.01
  // does not. An empty amount is reported last, so a quantity of 5 without prices gets as far as
  // the amount message.
  it.each([
    [terms(water), '10', '3.33', '水表充值量必须是整数', false],
    [terms(water), '', '.', '水表充值量必须是整数', false],
    [terms(water), '12', '3', undefined, false],
    [terms(electricity), '3', '3.33', undefined, false],
    [terms(electricity), '', '', '请输入正确的充值量', false],
    [terms(electricity), '', '0', '请输入正确的充值量', false],
    [terms(electricity), '0', '', '请输入正确金额', false],
    [terms(electricity, { prices: {} }), '', '5', '请输入正确金额', false],
    [terms(electricity, blocked), '', '', '请先缴费', false],
    [terms(electricity, limited), '174', '200', undefined, false],
    [terms(electricity, limited), '174.01', '200.01', '最多200度', false],
    [terms(electricity, { minimum: 10 }), '4.35', '5', '最小充值量为10度', true],
    [terms(money, { limit: 500 }), '600', '', '最大充值金额为500,请修改!', true],
  ])('is checked as entered (%#)', (terms, amount, credit, text, keepsFields) => {
    const obstacle = obstacleOf(terms, { amount, credit, entered: 'amount' });
    expect(obstacle?.text).toBe(text);
    expect(!!obstacle?.keepsFields).toBe(keepsFields);
  });

  // A limit of 0 switches the comparison off for money, whereas for a quantity it is an obstacle.
  it('of money is left to the server when the meter is blocked', () => {
    expect(
      obstacleOf(terms(money, blocked), { amount: '50', credit: '', entered: 'amount' }),
    ).toBeUndefined();
  });

  const invoiced = terms(electricity, { invoiced: true });
  // A typed credit is sent as a number. A worked-out value becomes a number only with an invoice
  // on a meter other than water. For money, recharge repeats the amount and the credit of 25 is
  // ignored.
  it.each<[RechargeTerms, RechargeFields['entered'], order: object]>([
    [terms(water), 'amount', { recharge: '25', paymentAmount: '100', unitPrice: '3.05', invoice: 0 }],
    [terms(water), 'credit', { recharge: 25, paymentAmount: '100', unitPrice: '3.05', invoice: 0 }],
    [
      invoiced,
      'amount',
      { recharge: 25, paymentAmount: '100', unitPrice: '1.2', unitPriceExtra: '0.1', invoice: 1 },
    ],
    [
      invoiced,
      'credit',
      { recharge: 25, paymentAmount: 100, unitPrice: '1.2', unitPriceExtra: '0.1', invoice: 1 },
    ],
    [
      terms(money, { invoiced: true }),
      'amount',
      { recharge: '100', paymentAmount: '100', unitPrice: '1.2', unitPriceExtra: '0.1', invoice: 1 },
    ],
  ])('is ordered with the meter and the prices used (%#)', (terms, entered, order) => {
    expect(rechargeOrder(terms, { amount: ' 100 ', credit: ' 25', entered })).toEqual({
      ...terms.meter,
      ...order,
    });
  });

  // Without an invoice the second surcharge costs 0 and is dropped; with one it costs 0.035 and
  // stays. Its caption is absent from the prices, so only the count is checked.
  it('names the surcharges that cost something', () => {
    const labels = (invoiced: boolean) =>
      surchargeRows(terms(electricity, { invoiced })).map(({ label }) => label);
    expect(labels(false)).toEqual(['公摊电费']);
    expect(labels(true)).toHaveLength(2);
  });
});
