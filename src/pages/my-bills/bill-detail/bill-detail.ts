/*
 * Loads a notice and, from its fields, the contract parties, the terms of payment and the payee's
 * QR codes. `notice` drives the rest: each successful load passes through `loadMore`, which
 * decides whether everything or just the payment is fetched again. `BillPayment` holds the amounts
 * and choices, while this page asks the server whether the notice may be paid, places the order
 * and moves on to the pay center or back.
 */
import { Component, computed, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonFooter } from '@ionic/angular/ion-footer';
import { IonToggle } from '@ionic/angular/ion-toggle';
import { filter, forkJoin, map, of, switchMap, tap } from 'rxjs';
import { Loaded } from '@/kit/loaded';
import { ifAny, successful } from '@/kit/replies';
import { PageStack } from '@/navigation/page-stack';
import { FileAddressPipe } from '@/pipes/file-address';
import { accepted } from '@/providers/accepted';
import { Dialogs } from '@/providers/dialogs';
import { Icon } from '@/widgets/icon/icon';
import { LabelRow, LabelRows } from '@/widgets/label-rows/label-rows';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { PageHeader } from '@/widgets/page-header/page-header';
import { Popup } from '@/widgets/popup/popup';
import { LeaseContract, MyBillsService, PayeeQrCodes, PaymentNotice } from '../my-bills.service';
import { NoticeDetails } from '../notice-details/notice-details';
import { BillOrder, BillPayment } from './bill-payment';

/** An unpaid notice in full, and its payment. */
@Component({
  selector: 'page-bill-detail',
  imports: [
    FileAddressPipe,
    Icon,
    IonContent,
    IonFooter,
    IonToggle,
    LabelRows,
    LoadFailed,
    NoticeDetails,
    PageHeader,
    Popup,
  ],
  templateUrl: './bill-detail.html',
  styleUrl: './bill-detail.scss',
})
export class BillDetailPage {
  readonly id = input('');
  private readonly bills = inject(MyBillsService);
  private readonly stack = inject(PageStack);
  private readonly dialogs = inject(Dialogs);
  private readonly whenAccepted = accepted();

  protected readonly notice = new Loaded<PaymentNotice>(
    () =>
      this.bills.getPaynotice(this.id()).pipe(
        successful,
        tap((notice) => notice && this.loadMore(notice)),
      ),
    this.id,
  );
  protected readonly contract = signal<LeaseContract | undefined>(undefined);
  /** Has a value once the fee, the bonus money and the coupons have loaded: no sum is better than a wrong one. */
  protected readonly payment = signal<Loaded<BillPayment> | undefined>(undefined);
  /** The unpaid amount that `payment` is about. It stays known while the notice cannot be loaded. */
  private unpaid?: number | null;
  protected readonly payeeCodes = signal<PayeeQrCodes>({});
  protected readonly codesShown = signal(false);
  /**
   * Leaves out a payment service whose picture is missing or no longer than two characters. While
   * `payeeCodes` is still the empty object, the list is empty.
   */
  protected readonly codes = computed(() => {
    const { aliPayQRCode, weChatQRCode } = this.payeeCodes();
    return [
      { name: '支付宝', logo: 'assets/pay/alipay.svg', picture: aliPayQRCode },
      { name: '微信支付', logo: 'assets/pay/wepay.svg', picture: weChatQRCode },
    ].filter(({ picture }) => picture && picture.length > 2);
  });

  protected readonly parties: LabelRow<LeaseContract>[] = [
    { label: '收款方', key: 'rentName' },
    { label: '付款方', key: 'tenantryName' },
  ];
  /**
   * The joined texts skip empty parts, so a notice with an office but no rooms shows the office
   * alone, without a trailing dash.
   */
  protected readonly rows: LabelRow<PaymentNotice>[] = [
    { label: '通知单号', key: 'docCode' },
    { label: '房号', text: ({ officeName, roomNames }) => [officeName, roomNames].filter(Boolean).join('-') },
    { label: '缴费年月', text: ({ yearNum, monthNum }) => [yearNum, monthNum].filter(Boolean).join('-') },
    { label: '最迟缴费日期', key: 'lDeadline' },
    { label: '应缴金额(元)', key: 'totalAmount', as: 'money' },
    { label: '已缴费金额(元)', key: 'allPayMoney', as: 'money' },
    { label: '未缴金额(元)', key: 'uncollectedAmount', as: 'money', tone: 'accent-text' },
  ];

  ionViewWillEnter() {
    this.notice.load();
  }

  /**
   * The order of steps matters: `leaveAmount` may lower the amount or switch the bonus money off,
   * and both the check and the order depend on the result.
   */
  protected pay(notice: PaymentNotice, payment: BillPayment) {
    // Takes the amount over now: the cursor may still be in the field, and later typing must not count.
    payment.leaveAmount();
    if (!payment.isPayable()) return void this.tell('请输入正确的金额');
    // Taken before the requests below start, so typing or a reload during them does not change
    // what is ordered.
    const order = payment.order();
    // An empty obstacle means that the notice can be paid. Otherwise its text is shown and no
    // order is made.
    this.findObstacle(notice)
      .pipe(switchMap((obstacle) => (obstacle ? this.tell(obstacle) : this.order(notice, order))))
      .subscribe();
  }

  /**
   * Runs on every successful load of the notice. If 500 was unpaid and still is, just the payment
   * is reloaded, and it keeps what the person entered. If 300 is unpaid now, the old payment no
   * longer fits: contract, payment and codes are all loaded anew and the entry is dropped.
   */
  private loadMore(notice: PaymentNotice): void {
    const payment = this.payment();
    // Bonus money and coupons may have been used for another notice since the last time.
    if (payment && notice.uncollectedAmount === this.unpaid) return payment.load();
    this.unpaid = notice.uncollectedAmount;
    this.loadContract(notice);
    this.loadPayment(notice);
    this.loadPayeeCodes(notice);
  }

  private loadContract({ contractId }: PaymentNotice) {
    this.bills
      .leaseContract(contractId)
      .pipe(successful)
      .subscribe((contract) => this.contract.set(contract));
  }

  private loadPayment({ id, contractId, billType, uncollectedAmount }: PaymentNotice) {
    const isRent = billType === 'ZJFP' || billType === 'HHFP';
    // Survives reloads of the same `Loaded`, so the next `BillPayment` gets the previous one as
    // `former`. An amount typed below what was due then, such as 50 of 100, is carried over, as is
    // bonus money switched off.
    let entered: BillPayment | undefined;
    // `forkJoin` emits once all three sources have completed with a value. The skipped requests
    // are therefore replaced by `of(undefined)`: a source that completed empty would end the whole
    // load without a payment.
    const payment = new Loaded(() =>
      forkJoin({
        // Without a contract there is no fee.
        rate: contractId ? this.bills.getPayRate(contractId).pipe(ifAny) : of(undefined),
        bonus: this.bills.getBonusUse(id).pipe(ifAny),
        subsidies: isRent ? this.bills.checkRedPacketByPaynoticeId(id).pipe(ifAny) : of(undefined),
      }).pipe(
        map(({ rate, bonus, subsidies }) => {
          const terms = {
            unpaid: uncollectedAmount,
            onlinePayRate: rate?.onlinePayRate,
            bonus,
            subsidies: subsidies?.useList,
          };
          return (entered = new BillPayment(terms, entered));
        }),
      ),
    );
    this.payment.set(payment);
    payment.load();
  }

  private loadPayeeCodes({ enterpriseId, adminUserId, parkId }: PaymentNotice) {
    // The notice may name the enterprise itself; if not, it is looked up by administrator and
    // park. When the lookup finds none, `filter` stops the chain and no codes are requested.
    const payee = enterpriseId
      ? of({ id: enterpriseId })
      : this.bills.getEnterpriseByAdminAndParkId(adminUserId, parkId).pipe(successful, filter(Boolean));
    payee
      .pipe(
        switchMap(({ id }) => this.bills.getQRCode(id)),
        successful,
      )
      .subscribe((codes) => this.payeeCodes.set(codes ?? {}));
  }

  /** Emits why the notice cannot be paid now, or an empty value if it can. Emits nothing after a failure that was shown. */
  private findObstacle({ contractId, parkId, customerId, ...notice }: PaymentNotice) {
    // A notice without a contract needs no permission. The check for earlier notices is sent after
    // permission is given, so a refusal is reported first.
    const permission = contractId ? this.bills.getOnlinePay(contractId).pipe(ifAny) : of(true);
    // For year 2024 and month 3 the fallback reads "2024 - 3", with spaces around the dash.
    const yearsAndMonthsBefore = notice.yearsAndMonths || `${notice.yearNum} - ${notice.monthNum}`;
    return permission.pipe(
      switchMap((permitted) =>
        permitted
          ? this.bills.checkCanPay({ parkId, customerId, contractId, yearsAndMonthsBefore }).pipe(ifAny)
          : of('管理方尚未给您授权使用此功能，请联系您的管理方'),
      ),
    );
  }

  /**
   * `order` brings the money, bonus and subsidy ids. With 100 unpaid and 30 of bonus money,
   * `money` and `orderAmount` are both 70 and `bonus` is 30. The online fee that the page adds to
   * its sum is not contained in them.
   */
  private order({ id, businessCode }: PaymentNotice, order: BillOrder) {
    return this.bills
      .generateOrder4App({
        ...order,
        preparePayParamDto: {
          relDocId: id,
          relDocCode: businessCode,
          relDocType: 'PAYNOTICE',
          orderAmount: order.money,
          clientSource: 'APP',
          integral: 0,
          deductionMoney: 0,
        },
      })
      .pipe(
        this.whenAccepted,
        switchMap((made) => {
          // An order that still needs money goes to the pay center under its own id, with the
          // notice's id as `paysFor`. One that is fully covered is finished here, and the page
          // closes without waiting for the message to be dismissed.
          if (made.needPay)
            return this.stack.push('PayCenterPage', { id: made.id, paysFor: id, backUrl: 'MyBillsPage' });
          void this.tell('支付完成');
          return this.stack.pop();
        }),
      );
  }

  private tell(message: string) {
    return this.dialogs.alert(message, { title: '温馨提示' });
  }
}
