import { computed, signal } from '@angular/core';
import { amountIn, minus, plus, roundDecimal, sumOf, times, toThousands, typedAmount } from '@/kit/money';
import { rowsIn } from '@/kit/replies';
import { BonusUse, SubsidyUse } from '../my-bills.service';

export interface PaymentTerms {
  /** The unpaid amount of the notice. */
  unpaid: number | null;
  /** The fee of paying online as a part of the amount. */
  onlinePayRate?: number | null;
  bonus?: BonusUse;
  subsidies?: readonly SubsidyUse[] | null;
}

export type BillOrder = ReturnType<BillPayment['order']>;

const moneyOf = (subsidies: readonly SubsidyUse[]) =>
  sumOf(subsidies, ({ redPacketMoney }) => redPacketMoney);

/** How a notice is paid: what bonus money and subsidies take over, and what is left to pay online. */
export class BillPayment {
  private readonly unpaid: number;
  private readonly onlinePayRate: number;
  private readonly subsidyIds: string;
  /** What the subsidies take over, and what they leave open. */
  readonly deducted: number;
  private readonly open: number;
  /** The amount that the fee is worked out from. A typed one counts once its field has lost the focus. */
  private readonly settled = signal(0);

  /** The person's bonus money, of which this notice takes `use` and leaves `surplus`. */
  readonly total: number;
  readonly canSwitch: boolean;
  readonly usesBonus = signal(false);
  readonly use = computed(() => (this.usesBonus() ? roundDecimal(Math.min(this.total, this.open)) : 0));
  readonly surplus = computed(() => roundDecimal(minus(this.total, this.use())));

  /** What is left to pay after subsidies and bonus money. */
  private readonly due = computed(() => roundDecimal(minus(this.open, this.use())));

  /** The text of the field with the amount to pay online. */
  readonly amount = signal('');
  readonly onlinePayAmount = computed(() => roundDecimal(times(this.onlinePayRate, this.settled())));
  readonly sum = computed(() => {
    const sum = roundDecimal(plus(typedAmount(this.amount()), this.onlinePayAmount()));
    return sum ? toThousands(sum) : '';
  });

  /** What was entered in the `former` payment of the same notice stays. */
  constructor({ unpaid, onlinePayRate, bonus = {}, subsidies }: PaymentTerms, former?: BillPayment) {
    this.unpaid = amountIn(unpaid);
    this.onlinePayRate = amountIn(onlinePayRate);
    // A subsidy is always used up whole. Once the notice is covered, the further ones are kept for later.
    const needed = rowsIn(subsidies).filter((_, index, all) => moneyOf(all.slice(0, index)) < this.unpaid);
    this.subsidyIds = needed.map(({ id }) => id).join('');
    this.deducted = Math.min(this.unpaid, moneyOf(needed));
    this.open = minus(this.unpaid, this.deducted);
    this.total = amountIn(bonus.bonus);
    this.canSwitch = bonus.show !== false;
    this.switchBonus(this.canSwitch && former?.usesBonus() !== false);
    if (!former || typedAmount(former.amount()) >= former.due()) return;
    this.amount.set(former.amount());
    this.leaveAmount();
  }

  /** Uses the bonus money or keeps it, and fills in what is then left to pay. */
  switchBonus(on: boolean) {
    this.usesBonus.set(on);
    this.amount.set(String(this.due()));
    this.settled.set(this.due());
  }

  /** Lowers a typed amount that is more than is left to pay. With less than that, the bonus money is kept for later. */
  leaveAmount() {
    const typed = typedAmount(this.amount());
    if (typed > this.due()) this.amount.set(String(this.due()));
    if (typed < this.due()) this.usesBonus.set(false);
    this.settled.set(typedAmount(this.amount()));
  }

  /** Whether an order can be made. An amount of 0 is right only if subsidies and bonus money cover the notice. */
  isPayable() {
    return typedAmount(this.amount()) > 0 || (this.unpaid > 0 && !this.due());
  }

  order() {
    return { money: typedAmount(this.amount()), bonus: this.use(), subsidyIds: this.subsidyIds };
  }
}
