/*
 * Turns the coupon rules offered to a company into a form, a priced order and a payment. Loading
 * the offer fetches the profile, then its rules, and chooses the first rule in the form. The
 * form's values feed a signal from which the current rule, the quantities and the purchase are
 * computed, and an effect writes the terms of a newly chosen rule back into the form. Buying sends
 * the computed purchase, and the amount in the reply decides between the payment page and closing
 * this one.
 */
import { Component, OnInit, computed, effect, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { NonNullableFormBuilder, Validators } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { IonFooter } from '@ionic/angular/ion-footer';
import { filter, map, switchMap, tap } from 'rxjs';
import { today } from '@/kit/dates';
import { DictConstants } from '@/kit/dict-constants';
import { Loaded } from '@/kit/loaded';
import { Amount, numberIn } from '@/kit/money';
import { ifAny, successful } from '@/kit/replies';
import { PageStack } from '@/navigation/page-stack';
import { accepted } from '@/providers/accepted';
import { AppConfigService } from '@/providers/app-config-service';
import { BankOrderService } from '@/providers/bank-order-service';
import { Dialogs } from '@/providers/dialogs';
import { SubmitFormService } from '@/providers/submit-form-service';
import { FieldRow, FieldRows } from '@/widgets/field-rows/field-rows';
import { LabelRow, LabelRows } from '@/widgets/label-rows/label-rows';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { PageHeader } from '@/widgets/page-header/page-header';
import { CouponPurchase, ElectronicCouponService } from '../electronic-coupons.service';
import { amountsOf, pricesOf, quantitiesOf } from './coupon-prices';

/** Buys a batch of parking coupons for the company. */
@Component({
  selector: 'page-buy-coupons',
  imports: [FieldRows, IonContent, IonFooter, LabelRows, LoadFailed, PageHeader],
  template: `
    <ion-header pageTitle="购买电子券" />
    <ion-content>
      @if (offer.hasFailed()) {
        <app-load-failed [of]="offer" />
      } @else {
        <app-label-rows class="card" [rows]="batchRows" [record]="purchase() ?? buyer" />
        <app-field-rows class="card" [form]="form" [rows]="choices()" />
        <app-field-rows class="card" [form]="form" [rows]="terms" />
      }
    </ion-content>
    <ion-footer class="actions">
      <button class="button primary" (click)="buy()">确认购买</button>
    </ion-footer>
  `,
})
export class BuyCouponsPage implements OnInit {
  private readonly coupons = inject(ElectronicCouponService);
  private readonly user = inject(AppConfigService).user();
  private readonly orders = inject(BankOrderService);
  private readonly stack = inject(PageStack);
  private readonly dialogs = inject(Dialogs);
  private readonly submit = inject(SubmitFormService);
  private readonly whenAccepted = accepted();

  protected readonly form = inject(NonNullableFormBuilder).group({
    freeNameId: ['', Validators.required],
    purchaseNumber: [undefined as number | undefined, Validators.required],
    price: [undefined as number | null | undefined, Validators.required],
    reductionTime: [undefined as number | null | undefined, Validators.required],
    deductionType: [undefined as string | null | undefined, Validators.required],
    useLimit: [undefined as number | null | undefined, Validators.required],
  });
  /**
   * Must stand below the form, which it reads while the fields are initialised. It makes the form
   * a signal, so the computed values below follow every change of a field.
   */
  private readonly chosen = toSignal(this.form.valueChanges, { initialValue: this.form.getRawValue() });
  /** The rules that the company may buy by. */
  protected readonly offer = new Loaded(() =>
    this.coupons.getByTenantryId(this.user.activeTenantryId ?? '').pipe(
      successful,
      filter((profile) => !!profile),
      switchMap((profile) =>
        this.coupons.listAllToJson(profile).pipe(
          ifAny,
          map((rules) => ({ profile, rules: rules ?? [] })),
        ),
      ),
      tap(({ rules: [first] }) => {
        // Choosing the first rule sets off the rest: the form changes chosen, chosen changes rule,
        // and the effect in the constructor fills in the other fields.
        if (first) this.form.patchValue({ freeNameId: first.id });
        else this.tell('抱歉，暂无权限购买，请联系楼宇管理方，谢谢');
      }),
    ),
  );
  private readonly profile = computed(() => this.offer.value()?.profile);
  private readonly rules = computed(() => this.offer.value()?.rules ?? []);
  /**
   * Undefined until the offer has loaded and an id matches. The comparison is strict, so the form
   * must hold the id exactly as the rule has it.
   */
  private readonly rule = computed(() => this.rules().find(({ id }) => id === this.chosen().freeNameId));
  /** The first rule decides for all of them. */
  private readonly withTax = computed(() => String(this.rules()[0]?.invoice) === '1');
  /**
   * The limit counts only if limitPurchase is 1, as a number or as a text. It is read from the
   * first rule even when another one is chosen, and a missing limit counts as 0. In multiples of 5
   * with 12 left, the choices are 5, 10 and 12.
   */
  private readonly quantities = computed(() => {
    const isLimited = String(this.profile()?.limitPurchase) === '1';
    const rule = this.rule();
    return rule
      ? quantitiesOf(rule.shoppMultiple, isLimited ? (this.rules()[0]?.purchaseNumber ?? 0) : undefined)
      : [];
  });

  /**
   * Computed, unlike the terms below, because both code lists come from the loaded offer.
   */
  protected readonly choices = computed<FieldRow[]>(() => [
    {
      key: 'freeNameId',
      label: '优惠券',
      codes: this.rules().map(({ id, freeName }) => ({ code: id, label: freeName })),
      alwaysChosen: true,
    },
    {
      key: 'purchaseNumber',
      label: '购买数量',
      codes: this.quantities().map((quantity) => ({ code: quantity, label: String(quantity) })),
      placeholder: '请选择',
      alwaysChosen: true,
    },
  ]);
  /**
   * While no purchase can be worked out, the record behind these rows is the buyer, who has a name
   * and a date but neither of the two amounts.
   */
  protected readonly batchRows: LabelRow<Partial<CouponPurchase>>[] = [
    { label: '购票人', key: 'companyName' },
    { label: '购票日期', key: 'createTime' },
    { label: '总金额(元)', key: 'totalMoney' },
    { label: '实付金额(元)', key: 'amountCollected', tone: 'money' },
  ];
  /** Filled in from the rule. Without all of them its coupons cannot be bought. */
  protected readonly terms: FieldRow<CouponPurchase>[] = [
    { key: 'price', label: '单价(元)', as: 'shown', tip: '请输入单价', alwaysChosen: true },
    { key: 'reductionTime', label: '抵扣时长(分钟)', as: 'shown', tip: '请输入抵扣时长', alwaysChosen: true },
    {
      key: 'deductionType',
      label: '抵扣类型',
      as: 'shown',
      codes: DictConstants.DEDUCTION_TYPE,
      tip: '请输入抵扣类型',
      alwaysChosen: true,
    },
    { key: 'useLimit', label: '使用上限(小时)', as: 'shown', tip: '请输入使用上限', alwaysChosen: true },
  ];

  /**
   * Shown before there is a purchase and then spread into it. The date is taken once, when the
   * page is created, so recomputing the purchase does not change it.
   */
  protected readonly buyer = {
    companyId: this.user.activeTenantryId,
    companyName: this.user.activeTenantryName,
    createTime: today(),
  };
  /** What is shown is what is sent. */
  protected readonly purchase = computed<CouponPurchase | undefined>(() => {
    // Quantity and price come from the form, the other terms straight from the rule. For 3 coupons
    // at 15.2 with a discount of 15 percent, totalMoney is 45.6 and amountCollected 38.76.
    const rule = this.rule();
    const profile = this.profile();
    const { purchaseNumber, price } = this.chosen();
    // Only missing values stop here. A price of 0 passes, and so does a quantity of 0, which buy
    // turns away by itself.
    if (!rule || !profile || purchaseNumber === undefined || price == null) return undefined;
    return {
      id: '',
      adminUserId: '',
      ...this.buyer,
      paymentStatus: this.withTax() ? 1 : 0,
      ...amountsOf(purchaseNumber, price, profile.discount),
      freeNameId: rule.id,
      freeName: rule.freeName,
      price,
      reductionTime: rule.freeTime,
      purchaseNumber,
      validTime: '',
      deductionType: rule.deductionType ?? null,
      useLimit: rule.singleUseMax,
      initUseLimit: rule.singleUseMax,
      surplusNumber: '',
      settleType: 0,
      billTax: rule.billTax,
      invoice: '',
      shoppMultiple: rule.shoppMultiple,
      ...pricesOf(rule),
      status: '',
      parkId: profile.parkId,
    };
  });

  constructor() {
    // Runs when the rule, its quantities or the tax setting change. Patching the form changes
    // chosen, but the same rule object is found again, so the effect does not set itself off and a
    // quantity picked by the user stays.
    effect(() => {
      const rule = this.rule();
      if (!rule) return;
      const { freeTime: reductionTime, deductionType, singleUseMax: useLimit } = rule;
      const price = pricesOf(rule)[this.withTax() ? 'priceTax' : 'priceBak'];
      // A rule without a price yields NaN, which the required validator would let pass, so null is
      // written instead. Terms that the new rule lacks are overwritten with undefined, so none of
      // the former rule's remain.
      this.form.patchValue({
        purchaseNumber: this.quantities()[0],
        price: isFinite(price) ? price : null,
        reductionTime,
        deductionType,
        useLimit,
      });
    });
  }

  ngOnInit() {
    this.offer.load();
  }

  protected buy() {
    // When nothing is left, the only choice is 0. The required validator accepts 0, so this case
    // has to be caught before the validation.
    if (this.form.value.purchaseNumber === 0) return this.tell('暂无可购买数量');
    // A snapshot: the rule named to the payment page is the one that was sent, even if the form
    // changes before the reply.
    const purchase = this.purchase();
    // The validation stands first so that it also runs when there is no purchase.
    if (!this.submit.validate(this.form) || !purchase) return;
    // A discount may leave nothing to pay.
    if (purchase.amountCollected !== 0 && !this.orders.accepts(purchase.amountCollected)) return;
    this.coupons
      .addAndPayment(purchase)
      .pipe(
        this.whenAccepted,
        switchMap(({ id, amountCollected }) => this.payOrClose(id, amountCollected, purchase.freeNameId)),
      )
      .subscribe();
  }

  /**
   * Works with the id and the amount from the reply, not with the amount computed on this page.
   */
  private async payOrClose(id: string, amount: Amount, paysFor: string) {
    // The amount may be a text, so it is converted before the comparison. One that cannot be read
    // becomes NaN, which differs from 0, and therefore goes to payment.
    if (numberIn(amount) !== 0)
      return this.stack.push('PayCenterPage', { id, paysFor, backUrl: 'ElectronicCouponsPage' });
    // The notice waits until the pop has settled, so it does not come up while this page is still
    // closing.
    await this.stack.pop();
    this.tell('购买成功，电子券已下发');
  }

  /**
   * Does not wait for the alert to be dismissed. It returns nothing, which lets buy leave early
   * with its result.
   */
  private tell(message: string) {
    void this.dialogs.alert(message, { title: '温馨提示' });
  }
}
