/*
 * Turns an order that already exists on the server into a submitted one. The order is loaded by
 * id, the buyer fills in the form, and the time panel keeps its own day and hour until they are
 * confirmed into the form. Paying later and paying now share the same check and the same
 * submission; the first closes the page with the request, the second goes on to the payment page
 * with the bank order that comes back.
 */
import { Component, OnInit, computed, inject, input, signal } from '@angular/core';
import { NonNullableFormBuilder, Validators } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { IonFooter } from '@ionic/angular/ion-footer';
import { today, utcText } from '@/kit/dates';
import { recordOf } from '@/kit/loaded';
import { amountIn } from '@/kit/money';
import { OrderedTip, firstTip } from '@/kit/ordered-tips';
import { closingStep } from '@/navigation/closing-step';
import { PageStack } from '@/navigation/page-stack';
import { SumPipe, sumText } from '@/pipes/sum';
import { accepted } from '@/providers/accepted';
import { AppConfigService } from '@/providers/app-config-service';
import { BankOrderService } from '@/providers/bank-order-service';
import { ToastMessageService } from '@/providers/toast-message-service';
import { FieldRow, FieldRows } from '@/widgets/field-rows/field-rows';
import { Icon } from '@/widgets/icon/icon';
import { LabelRow, LabelRows } from '@/widgets/label-rows/label-rows';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { PageHeader } from '@/widgets/page-header/page-header';
import { Popup } from '@/widgets/popup/popup';
import { OrderGoods } from '../order-goods/order-goods';
import { OrderSubmission, ParkMallOrder, ParkShopService } from '../park-shop.service';
import { arrivalDays, arrivalHours } from './arrival';

/**
 * The form's controls carry no validators, so these entries are the rules for a complete form.
 * Their order is the order of the messages: a missing arrival time is reported before a missing
 * phone number or name. The remark has no entry and may stay empty.
 */
const tips: OrderedTip<'arrivalTime' | 'contractTel' | 'consumerName'>[] = [
  ['arrivalTime', Validators.required, '请选择到店时间'],
  ['contractTel', Validators.required, '请填写联系方式'],
  ['consumerName', Validators.required, '请填写联系人'],
];

/** Completes an order: who comes to the shop and when, and whether it is paid there or now. */
@Component({
  selector: 'page-shop-order-submit',
  imports: [
    FieldRows,
    Icon,
    IonContent,
    IonFooter,
    LabelRows,
    LoadFailed,
    OrderGoods,
    PageHeader,
    Popup,
    SumPipe,
  ],
  templateUrl: './shop-order-submit.html',
  styleUrl: './shop-order-submit.scss',
})
export class ShopOrderSubmitPage implements OnInit {
  readonly id = input('');

  private readonly shops = inject(ParkShopService);
  private readonly orders = inject(BankOrderService);
  private readonly stack = inject(PageStack);
  private readonly close = closingStep();
  private readonly toasts = inject(ToastMessageService);
  private readonly whenAccepted = accepted();

  protected readonly order = recordOf(this.id, (id) => this.shops.getOrder(id));
  protected readonly form = inject(NonNullableFormBuilder).group({
    consumerName: '',
    contractTel: inject(AppConfigService).user().userAccount ?? '',
    arrivalTime: '',
    remark: '',
  });
  protected readonly rows: FieldRow<OrderSubmission>[] = [
    { key: 'consumerName', label: '联系人' },
    { key: 'contractTel', label: '联系方式', as: 'phone', placeholder: '请输入手机号' },
    {
      key: 'arrivalTime',
      label: '到店时间',
      placeholder: '选择到店时间',
      // Opens the time panel; the field itself gets its value from confirmTime.
      pick: () => this.timeShown.set(true),
      replaceOnly: true,
    },
    { key: 'remark', label: '备注', placeholder: '请输入' },
  ];
  protected readonly sums: LabelRow<ParkMallOrder>[] = [
    { label: '商品总额', text: ({ totalAmount }) => sumText(totalAmount, '¥') },
  ];
  protected readonly discount: LabelRow<ParkMallOrder>[] = [
    { label: '优惠', text: ({ discountAmount }) => `减${sumText(discountAmount, '¥')}`, tone: 'accent-text' },
  ];
  protected readonly amountIn = amountIn;

  /**
   * The list starts with today, which is also the initial value of day, so the first day is the
   * one preselected.
   */
  protected readonly days = arrivalDays(today());
  protected readonly hours = arrivalHours;
  protected readonly timeShown = signal(false);
  /** The selection in the time panel. The form takes it over when it is confirmed. */
  protected readonly day = signal(today());
  protected readonly hour = signal<string>(arrivalHours[0]);
  /**
   * Joins the two selections into one text, for example "2027-12-29" and "10:00" into "2027-12-29
   * 10:00". The form holds the time in this local form until it is submitted.
   */
  protected readonly marked = computed(() => `${this.day()} ${this.hour()}`);

  ngOnInit() {
    // Loads once for the life of the page, not at each entry as the order detail pages do.
    this.order.load();
  }

  /**
   * Until this runs, arrivalTime stays empty even though the panel has a day and an hour marked,
   * and the submission is refused for want of a time.
   */
  protected confirmTime() {
    this.form.patchValue({ arrivalTime: this.marked() });
    this.timeShown.set(false);
  }

  protected payLater(order: ParkMallOrder) {
    const submission = this.complete(order);
    if (!submission) return;
    void this.close({ request: this.shops.subOrder(submission), done: '下单成功' });
  }

  /**
   * Takes the discounted amount where amountIn gives a truthy value for it, and the plain total
   * otherwise.
   */
  protected dueOf({ totalAmount, totalAmountAfterDiscount }: ParkMallOrder) {
    return amountIn(totalAmountAfterDiscount) ? totalAmountAfterDiscount : totalAmount;
  }

  protected payNow(order: ParkMallOrder) {
    const submission = this.complete(order);
    // The form is checked first, so a missing field is reported before the amount due is put to
    // accepts. Either check can stop the payment before a request is made.
    if (!submission || !this.orders.accepts(this.dueOf(order))) return;
    this.shops
      .subPayOrder(submission)
      .pipe(this.whenAccepted)
      .subscribe((bankOrder) => {
        // Two ids go along: id is that of the new bank order, paysFor that of the shop order it
        // pays. Without a bank order id there is nothing to pay, so a message is shown and the
        // page stays.
        if (bankOrder?.id)
          void this.stack.push('PayCenterPage', {
            id: bankOrder.id,
            paysFor: order.id,
            backUrl: 'ShopDetailPage',
          });
        else this.toasts.showInfoString('支付错误，请联系管理员');
      });
  }

  /** Returns the submission, or shows what is missing and returns nothing. */
  private complete({ id }: ParkMallOrder): OrderSubmission | undefined {
    const tip = firstTip(this.form, tips);
    if (tip) return void this.toasts.showInfoString(tip);
    const { arrivalTime, ...contact } = this.form.getRawValue();
    // The arrival time was split off so that it can go out converted by utcText, while name, phone
    // and remark are sent as typed. The id comes from the order, not from the form.
    return { id, ...contact, arrivalTime: utcText(arrivalTime) };
  }
}
