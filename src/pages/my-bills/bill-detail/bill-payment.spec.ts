/*
 * Checks the arithmetic of `BillPayment` without any page or server. Tables give the terms of a
 * notice and the steps of a person, which `paymentAfter` replays on a new payment; the tests then
 * compare amounts, bonus use, fee, payability and the resulting order. Separate cases cover the
 * carry-over from a former payment and the moment when the fee changes.
 */
import { BillOrder, BillPayment, PaymentTerms } from './bill-payment';

/**
 * Together 400, which leaves 600 of 1000 open. `as const` keeps the coupon types as literals, as
 * `SubsidyUse` demands.
 */
const subsidies = [
  { id: 'a1', couponType: 'subsidy', redPacketMoney: 200 },
  { id: 'b2', couponType: 'rent_coupon', redPacketMoney: 100 },
  { id: 'c3', couponType: 'rent_coupon', redPacketMoney: 100 },
] as const;

/** What a person does: switches the bonus money on or off, or types an amount and leaves the field. */
type Step = boolean | string;

/**
 * Typing alone sets just the text, so the field must also be left for the amount to be capped and
 * the fee to follow.
 */
function paymentAfter(terms: PaymentTerms, steps: readonly Step[]) {
  const payment = new BillPayment(terms);
  for (const step of steps) {
    if (typeof step === 'boolean') payment.switchBonus(step);
    else {
      payment.amount.set(step);
      payment.leaveAmount();
    }
  }
  return payment;
}

describe('BillPayment', () => {
  // In the row with '50' and then '120', the first amount is below the 70 due and switches the
  // bonus money off. That raises the due amount to 100, to which 120 is lowered. The row with 0.3
  // and 0.1 guards the rounding, as plain subtraction gives 0.19999999999999998. In the last row
  // two subsidies cover the 300, so no bonus money is used.
  it.each<[PaymentTerms, Step[], amount: string, use: number, surplus: number]>([
    [{ unpaid: 100 }, [], '100', 0, 0],
    [{ unpaid: 100 }, ['120'], '100', 0, 0],
    [{ unpaid: 100 }, ['12.5'], '12.5', 0, 0],
    [{ unpaid: 100, bonus: { bonus: 130.5 } }, [], '0', 100, 30.5],
    [{ unpaid: 100, bonus: { bonus: 130.5 } }, ['5'], '0', 100, 30.5],
    [{ unpaid: 100, bonus: { bonus: 30 } }, [], '70', 30, 0],
    [{ unpaid: 100, bonus: { bonus: 30 } }, ['80'], '70', 30, 0],
    [{ unpaid: 100, bonus: { bonus: 30 } }, ['50'], '50', 0, 30],
    [{ unpaid: 100, bonus: { bonus: 30 } }, ['50', '120'], '100', 0, 30],
    [{ unpaid: 100, bonus: { bonus: 30 } }, ['50', true], '70', 30, 0],
    [{ unpaid: 100, bonus: { bonus: 30 } }, [false], '100', 0, 30],
    [{ unpaid: 100, bonus: { bonus: 30 } }, [false, true], '70', 30, 0],
    [{ unpaid: 100, bonus: { bonus: 30, show: false } }, [], '100', 0, 30],
    [{ unpaid: 0.3, bonus: { bonus: 0.1 } }, [], '0.2', 0.1, 0],
    [{ unpaid: 1000, subsidies }, [], '600', 0, 0],
    [{ unpaid: 1000, subsidies }, ['601'], '600', 0, 0],
    [{ unpaid: 1000, subsidies, bonus: { bonus: 50 } }, ['551'], '550', 50, 0],
    [{ unpaid: 1000, subsidies, bonus: { bonus: 50 } }, [], '550', 50, 0],
    [{ unpaid: 1000, subsidies, bonus: { bonus: 50 } }, ['550'], '550', 50, 0],
    [{ unpaid: 1000, subsidies, bonus: { bonus: 800 } }, [], '0', 600, 200],
    [{ unpaid: 300, subsidies, bonus: { bonus: 50 } }, [], '0', 0, 50],
  ])('of %o, after %o, has %s paid online, %d of the bonus used and %d kept', (...example) => {
    const [terms, steps, amount, use, surplus] = example;
    const payment = paymentAfter(terms, steps);
    expect(payment.amount()).toBe(amount);
    expect(payment.use()).toBe(use);
    expect(payment.surplus()).toBe(surplus);
  });

  // The fee is rounded to cents: 0.006 of 752.5 is 4.515 and becomes 4.52. A sum of 0 gives an
  // empty text.
  it.each([
    [0.006, 500.5, 3, '503.5'],
    [0.006, 752.5, 4.52, '757.02'],
    [0.005, 1, 0.01, '1.01'],
    [0.006, 1500, 9, '1,509'],
    [undefined, 1500, 0, '1,500'],
    [0.006, 0, 0, ''],
  ])('asks a fee of %d on %d: %d, together %s', (onlinePayRate, unpaid, fee, sum) => {
    const payment = new BillPayment({ unpaid, onlinePayRate });
    expect(payment.onlinePayAmount()).toBe(fee);
    expect(payment.sum()).toBe(sum);
  });

  // Without steps the former amount equals its due 70, so it does not count as typed and the new
  // due 80 replaces it. The typed 50 is below the due amount and stays, with the bonus money still
  // off.
  it.each<[Step[], amount: string, use: number]>([
    [[], '80', 20],
    [['50'], '50', 0],
    [[false], '100', 0],
  ])('keeps %o when less bonus money is left than before', (steps, amount, use) => {
    const former = paymentAfter({ unpaid: 100, bonus: { bonus: 30 } }, steps);
    const payment = new BillPayment({ unpaid: 100, bonus: { bonus: 20 } }, former);
    expect([payment.amount(), payment.use()]).toEqual([amount, use]);
  });

  // Before the field is left, the fee of 10 still belongs to 1000, hence 510. Afterwards it is 5.
  it('works out the fee once the amount field has lost the focus', () => {
    const payment = new BillPayment({ unpaid: 1000, onlinePayRate: 0.01 });
    payment.amount.set('500');
    expect(payment.sum()).toBe('510');
    payment.leaveAmount();
    expect(payment.sum()).toBe('505');
  });

  // An amount of 0 passes when nothing is due, as with 130 of bonus money against 100, but not
  // when 100 is still open or nothing was owed at all.
  it.each<[PaymentTerms, Step[], payable: boolean]>([
    [{ unpaid: 100 }, [], true],
    [{ unpaid: 100 }, [''], false],
    [{ unpaid: 100 }, ['0'], false],
    [{ unpaid: 100 }, ['12.345'], false],
    [{ unpaid: 100, bonus: { bonus: 130 } }, [], true],
    [{ unpaid: 300, subsidies }, [], true],
    [{ unpaid: 0 }, [], false],
    [{ unpaid: null, onlinePayRate: null, bonus: { bonus: null }, subsidies: null }, [], false],
  ])('of %o, after %o, can be made: %s', (terms, steps, payable) => {
    expect(paymentAfter(terms, steps).isPayable()).toBe(payable);
  });

  // Subsidies are taken in order until the notice is covered. For 250, a1 leaves 50 open, so b2 is
  // used too and c3 is kept; for 200, a1 is enough. Paying just 300 of the 600 left still uses all
  // three.
  it.each<[PaymentTerms, Step[], order: BillOrder]>([
    [{ unpaid: 1000 }, [], { money: 1000, bonus: 0, subsidyIds: '' }],
    [{ unpaid: 1000, subsidies }, [], { money: 600, bonus: 0, subsidyIds: 'a1b2c3' }],
    [{ unpaid: 1000, subsidies }, ['300'], { money: 300, bonus: 0, subsidyIds: 'a1b2c3' }],
    [{ unpaid: 1000, subsidies }, ['1000'], { money: 600, bonus: 0, subsidyIds: 'a1b2c3' }],
    [{ unpaid: 250, subsidies }, [], { money: 0, bonus: 0, subsidyIds: 'a1b2' }],
    [{ unpaid: 200, subsidies }, [], { money: 0, bonus: 0, subsidyIds: 'a1' }],
    [{ unpaid: 100, bonus: { bonus: 130 } }, [], { money: 0, bonus: 100, subsidyIds: '' }],
  ])('of %o, after %o, orders %o', (terms, steps, order) => {
    expect(paymentAfter(terms, steps).order()).toEqual(order);
  });
});
