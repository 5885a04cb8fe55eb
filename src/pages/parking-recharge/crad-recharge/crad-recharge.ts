/*
 * Lets a person choose how much to recharge on one parking card, shows the days and the cost at
 * once, and takes the order as far as the payment centre. The card, the car's stay, the park's
 * rule and the region's tiers are loaded together as `terms`; these and the form's current value
 * feed the computed `recharge`, so nothing is stored twice. Confirming reads the card again,
 * stores the recharge, creates a bank order for it and opens the payment page, each step waiting
 * for the one before.
 */
import { Component, computed, inject, input } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { NonNullableFormBuilder } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { IonFooter } from '@ionic/angular/ion-footer';
import { debounceTime, filter, finalize, forkJoin, map, of, switchMap } from 'rxjs';
import { dateText } from '@/kit/dates';
import { Loaded } from '@/kit/loaded';
import { isPayable } from '@/kit/money';
import { smoothly } from '@/kit/motion';
import { ifAny, rowsIn, successful, withObject } from '@/kit/replies';
import { PageStack } from '@/navigation/page-stack';
import { Keyboard } from '@/platform/keyboard';
import { accepted, answered } from '@/providers/accepted';
import { AppConfigService } from '@/providers/app-config-service';
import { BankOrderService } from '@/providers/bank-order-service';
import { Dialogs } from '@/providers/dialogs';
import { LoadingOverlay } from '@/providers/loading-overlay';
import { ToastMessageService } from '@/providers/toast-message-service';
import { FieldRow, FieldRows } from '@/widgets/field-rows/field-rows';
import { Icon } from '@/widgets/icon/icon';
import { LabelRow, LabelRows } from '@/widgets/label-rows/label-rows';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { PageHeader } from '@/widgets/page-header/page-header';
import { CardRecharge, ParkingCard, ParkingCardsService, StoredRecharge } from '../parking-cards.service';
import {
  RechargeKind,
  calculateRecharge,
  isCount,
  isInvoiced,
  kindsOf,
  unitLabel,
} from './card-recharge-calculator';

/**
 * Texts from "1" to "24", since the control holds text and `isCount` tests text. The upper end has
 * to agree with the limit for units in `isCount`.
 */
const counts = Array.from({ length: 24 }, (_, index) => String(index + 1));

/** The form that recharges a monthly parking card, and opens the payment centre. */
@Component({
  selector: 'page-crad-recharge',
  imports: [FieldRows, Icon, IonContent, IonFooter, LabelRows, LoadFailed, PageHeader],
  templateUrl: './crad-recharge.html',
  styleUrl: './crad-recharge.scss',
})
export class CradRechargePage {
  /** The card. */
  readonly id = input('');
  private readonly cards = inject(ParkingCardsService);
  private readonly orders = inject(BankOrderService);
  private readonly user = inject(AppConfigService).user;
  private readonly stack = inject(PageStack);
  private readonly dialogs = inject(Dialogs);
  private readonly whenAnswered = answered();
  /**
   * Shared by the two calls that write something: storing the recharge and creating its bank
   * order.
   */
  private readonly whenAccepted = accepted();
  private readonly toasts = inject(ToastMessageService);
  private readonly overlay = inject(LoadingOverlay);

  /** Nothing can be chosen before all of it is known: what came later would change the amount. */
  protected readonly terms = new Loaded(
    () =>
      this.cards.getCardInfo(this.id()).pipe(
        successful,
        filter((card) => !!card),
        switchMap((card) => this.termsOf(card)),
        finalize(this.overlay.cover()),
      ),
    this.id,
  );
  /**
   * An empty `rechargeNumber` means that nothing is chosen yet; `isCount` refuses it, so there is
   * no result to show or order.
   */
  protected readonly form = inject(NonNullableFormBuilder).group({
    rechargeType: 'month' as RechargeKind,
    rechargeNumber: '',
  });
  /**
   * `valueChanges` says nothing about the state before the first change, hence the initial value.
   * `getRawValue` gives the complete value, whereas the emitted one is typed as partial. This
   * field must stay below `form`, which it reads while the page is constructed.
   */
  private readonly chosen = toSignal(this.form.valueChanges.pipe(map(() => this.form.getRawValue())), {
    initialValue: this.form.getRawValue(),
  });
  /**
   * Undefined until the terms are loaded and the count is allowed. A result may still come without
   * a cost, when there are days to show but no price; `order` refuses that case.
   */
  protected readonly recharge = computed(() => {
    const terms = this.terms.value();
    const { rechargeType, rechargeNumber } = this.chosen();
    return terms && isCount(rechargeNumber, rechargeType)
      ? calculateRecharge(terms, rechargeType, Number(rechargeNumber))
      : undefined;
  });

  protected readonly cardRows: LabelRow<ParkingCard>[] = [
    { label: '车牌号码', key: 'carNumber' },
    { label: '车主姓名', key: 'ownerName' },
    { label: '车卡号码', key: 'cardNo' },
    { label: '车卡类型', key: 'cardType' },
    { label: '卡片有效期', key: 'endDate', as: 'day' },
  ];
  /**
   * Both variants write to the same control: days are typed freely and checked afterwards, units
   * are picked from the list. Until the terms are known no kind is offered.
   */
  protected readonly choices = computed<FieldRow[]>(() => {
    const terms = this.terms.value();
    return [
      { key: 'rechargeType', label: '充值类型', as: 'radio', codes: terms ? kindsOf(terms) : [] },
      this.chosen().rechargeType === 'day'
        ? { key: 'rechargeNumber', label: '充值天数', as: 'digits', placeholder: '请输入充值量' }
        : {
            key: 'rechargeNumber',
            label: '充值数量',
            codes: counts.map((count) => ({ code: count, label: count })),
            placeholder: '请选择',
            alwaysChosen: true,
          },
    ];
  });
  protected readonly resultRows: LabelRow<{ newStartDate?: string; newEndDate?: string }>[] = [
    { label: '充值前起始日期', key: 'newStartDate' },
    { label: '充值后有效期', key: 'newEndDate' },
  ];
  /**
   * A template reaches only members of its class, so the imported function is passed on here.
   */
  protected readonly unitLabel = unitLabel;

  constructor() {
    const { rechargeType, rechargeNumber } = this.form.controls;
    // A count means something else in the other kind: 12 months must not silently become 12 days.
    // The control emits before its group does, so `chosen` never holds the new kind with the old
    // count.
    rechargeType.valueChanges.pipe(takeUntilDestroyed()).subscribe(() => rechargeNumber.setValue(''));
    // Waits until typing pauses for 200 ms before complaining. The result does not wait: "31" days
    // gives none immediately. The list for units holds allowed counts only, which is why the
    // message speaks of days alone.
    rechargeNumber.valueChanges
      .pipe(
        debounceTime(200),
        filter((count) => !!count && !isCount(count, rechargeType.value)),
        takeUntilDestroyed(),
      )
      .subscribe(() => {
        // This emits once more, and the test for an empty count in the filter stops it from
        // raising a second message.
        rechargeNumber.setValue('');
        this.toasts.showInfoString('每次可充值1至30天');
      });
    // Brings the focused field to the middle of the view once the keyboard takes up part of the
    // screen.
    inject(Keyboard)
      .shown.pipe(takeUntilDestroyed())
      .subscribe(() => document.activeElement?.scrollIntoView({ block: 'center', behavior: smoothly() }));
  }

  /** Loads again on return from the payment centre, too: a paid recharge moves the start of the next one. */
  ionViewWillEnter() {
    this.terms.load();
  }

  /**
   * Repeats the 3, 6 and 12 months of the calculator's unit table; the text has to change along
   * with it.
   */
  protected explainUnits() {
    this.toasts.showInfoString('1季度：3个月，半年：6个月，1年：12个月');
  }

  protected confirm() {
    // Worked out once, before the card is read again, so changes to the form during that request
    // do not alter what is stored.
    const order = this.order();
    if (!order) return void this.tell('请输入正确的充值量/金额');
    // The end date that the order's days were calculated from. If it was 31 May, the order starts
    // on 1 June; a card that now ends on 30 June already has that month.
    const endDate = this.terms.value()?.cardInfo.endDate;
    // Somebody else may have recharged the card meanwhile: nobody must pay for the same days again.
    this.cards
      .getCardInfo(this.id())
      .pipe(
        map(withObject),
        this.whenAnswered,
        switchMap((card) => (card.endDate === endDate ? this.store(order) : this.showChange())),
      )
      .subscribe();
  }

  /**
   * Stores nothing. After the alert the terms are loaded again, and `recharge` works out new days
   * and a new amount from them, to be confirmed afresh.
   */
  private async showChange() {
    await this.tell('卡片有效期已变化，请核对后重新充值');
    this.terms.load();
  }

  /**
   * Without a stored recharge there is nothing to pay, so the server's message is shown and the
   * payment centre stays closed.
   */
  private store(order: CardRecharge) {
    return this.cards.onlineCardRechargeForApp(order).pipe(
      this.whenAccepted,
      switchMap(({ cardRecharge, message }) => (cardRecharge ? this.pay(cardRecharge) : this.tell(message))),
    );
  }

  /** When one of these calls fails there are no terms: no price is better than a wrong one. */
  private termsOf(cardInfo: ParkingCard) {
    // `forkJoin` gives a result only when each call has given one, so a card without a region
    // needs `of(undefined)` rather than an empty stream. An empty arrival day is turned into
    // undefined because the calculator falls back with `??`, which would take an empty text for a
    // start date.
    const { carNumber, parkId, regionId } = cardInfo;
    return forkJoin({
      stay: this.cards.getInParkCarByCarNumber({ carNumberYes: carNumber, parkId }).pipe(ifAny),
      rule: this.cards.rechargerule(parkId).pipe(ifAny),
      region: regionId ? this.cards.getFixedCarAndPrice(regionId).pipe(successful) : of(undefined),
    }).pipe(
      map(({ stay, rule, region }) => ({
        cardInfo,
        rechargeRule: rule,
        favorablePriceList: rowsIn(region?.favorablePriceList),
        inParkTime: dateText(stay?.comeTime) || undefined,
      })),
    );
  }

  private order(): CardRecharge | undefined {
    const terms = this.terms.value();
    const recharge = this.recharge();
    // Loading terms, a refused count, a result without a price and an amount that cannot be paid
    // all end here, and `confirm` answers them with the same message.
    if (!terms || !recharge?.cost || !isPayable(recharge.cost.rechargeAmount)) return undefined;
    const { cardInfo: card } = terms;
    const { rechargeType, rechargeNumber } = this.chosen();
    // `monthOrDay` is the count as chosen, not converted: 2 quarters are sent as 2, though they
    // are charged as 6 months. `invoice` comes from the same `isInvoiced` that decided on the tax,
    // so it agrees with the price. `price` and `rechargeAmount` come from the spread at the end.
    return {
      account: card.account,
      carNumber: card.carNumber,
      cardInfo: null,
      cardInfoId: card.id,
      cardNumber: card.cardNo,
      cardType: card.cardType,
      invoice: isInvoiced(terms) ? 1 : 0,
      monthOrDay: Number(rechargeNumber),
      ownerName: card.ownerName,
      paymentStatus: 'noPay',
      paymentWay: 'online',
      rechargeStatus: '2',
      rechargeType: rechargeType === 'day' ? '2' : '1',
      newStartDate: recharge.newStartDate,
      newEndDate: recharge.newEndDate,
      ...recharge.cost,
    };
  }

  /** Orders the server's amount, even if the page has worked out another one. */
  private pay({ id, paymentOrder, rechargeAmount }: StoredRecharge) {
    // The `id` in the last step is that of the bank order and hides the recharge's own; `paysFor`
    // carries the card's.
    return this.orders
      .generateOrder4App({
        relDocId: id,
        relDocCode: paymentOrder,
        relDocType: 'CARDRECHARGE',
        clientSource: 'APP',
        orderAmount: rechargeAmount,
        createId: this.user().id,
        integral: 0,
        deductionMoney: 0,
      })
      .pipe(
        this.whenAccepted,
        switchMap(({ id }) =>
          this.stack.push('PayCenterPage', { id, paysFor: this.id(), backUrl: 'ParkingRechargePage' }),
        ),
      );
  }

  /**
   * The message may be undefined, as the server need not give a reason. The promise lets
   * `showChange` wait and lets `switchMap` take this in place of a payment.
   */
  private async tell(message?: string) {
    await this.dialogs.alert(message, { title: '温馨提示', confirm: 'OK' });
  }
}
