import { computed, signal } from '@angular/core';
import { minus, plus, roundDecimal, times, toThousands, typedAmount } from '@/kit/money';
import { BonusUse, SubsidyUse } from '../my-bills.service';

export interface PaymentTerms {
  /** What is still open on the notice. */
  unpaid: number;
  /** The fee of paying online as a part of the amount. */
  onlinePayRate?: number;
  bonus?: BonusUse;
  subsidies?: readonly SubsidyUse[];
}

export type BillOrder = ReturnType<BillPayment['order']>;

const moneyOf = (subsidies: readonly SubsidyUse[]) =>
  plus(...subsidies.map(({ redPacketMoney }) => redPacketMoney));

/** How a notice is paid: what bonus money and subsidies take over, and what is left to pay online. */
export class BillPayment {
  private readonly unpaid: number;
  private readonly onlinePayRate: number;
  private readonly subsidyIds: string;
  /** What the subsidies can take over, and what they leave open. */
  readonly deductible: number;
  private readonly open: number;
  /** The amount that the fee is for: the typed one counts once its field has been left. */
  private readonly settled = signal(0);

  /** The person's bonus money, of which this notice takes `use` and leaves `surplus`. */
  readonly total: number;
  readonly canSwitch: boolean;
  readonly usesBonus = signal(false);
  readonly use = computed(() => (this.usesBonus() ? roundDecimal(Math.min(this.total, this.open)) : 0));
  readonly surplus = computed(() => roundDecimal(minus(this.total, this.use())));

  /** What is left when everything that can be set against the notice is. */
  private readonly due = computed(() => roundDecimal(minus(this.open, this.use())));
  private readonly cap = computed(() => roundDecimal(minus(this.unpaid, this.use())));

  /** What is paid online, as it stands in its field. */
  readonly amount = signal('');
  readonly onlinePayAmount = computed(() => roundDecimal(times(this.onlinePayRate, this.settled())));
  /** What the subsidies take over. Who pays more than what is left keeps them for another notice. */
  readonly deducted = computed(() => (typedAmount(this.amount()) > this.due() ? 0 : this.deductible));
  readonly sum = computed(() => {
    const sum = roundDecimal(plus(typedAmount(this.amount()), this.onlinePayAmount()));
    return sum ? toThousands(sum) : '';
  });

  constructor({ unpaid, onlinePayRate = 0, bonus = {}, subsidies = [] }: PaymentTerms) {
    this.unpaid = unpaid;
    this.onlinePayRate = onlinePayRate;
    // Subsidies are used up whole: those that the ones before them leave nothing to do are kept.
    const needed = subsidies.filter((_, index) => moneyOf(subsidies.slice(0, index)) < unpaid);
    this.subsidyIds = needed.map(({ id }) => id).join('');
    this.deductible = Math.min(unpaid, moneyOf(needed));
    this.open = minus(unpaid, this.deductible);
    this.total = bonus.bonus ?? 0;
    this.canSwitch = bonus.show ?? true;
    this.switchBonus(this.canSwitch);
  }

  /** Uses the bonus money or keeps it, and proposes to pay what is then left. */
  switchBonus(on: boolean) {
    this.usesBonus.set(on);
    this.amount.set(String(this.due()));
    this.settled.set(this.due());
  }

  /** Settles what was typed. Who pays only a part keeps the bonus money for later. */
  leaveAmount() {
    const typed = typedAmount(this.amount());
    if (typed > this.cap()) this.amount.set(String(this.cap()));
    if (typed < this.due()) this.usesBonus.set(false);
    this.settled.set(typedAmount(this.amount()));
  }

  /** What is wrong with the amount, if anything. */
  findFault() {
    const amount = typedAmount(this.amount());
    if (!amount && (this.due() || !this.unpaid)) return '请输入正确的金额';
    return amount > this.cap() ? '充值金额不能大于未缴金额' : '';
  }

  /** What the order is made of. */
  order() {
    const money = typedAmount(this.amount());
    return { money, bonus: this.use(), subsidyIds: this.deducted() ? this.subsidyIds : '' };
  }
}
