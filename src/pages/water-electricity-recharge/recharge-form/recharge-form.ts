import { Component, computed, inject, input, viewChild } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NonNullableFormBuilder, ReactiveFormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { IonFooter } from '@ionic/angular/ion-footer';
import { Observable, filter, finalize, forkJoin, map, of, switchMap } from 'rxjs';
import { Loaded } from '@/kit/loaded';
import { amountIn } from '@/kit/money';
import { ifAny, successful } from '@/kit/replies';
import { PageStack } from '@/navigation/page-stack';
import { Keyboard } from '@/platform/keyboard';
import { KeyValueStorage } from '@/platform/storage';
import { accepted } from '@/providers/accepted';
import { AppConfigService } from '@/providers/app-config-service';
import { Dialogs } from '@/providers/dialogs';
import { LoadingOverlay } from '@/providers/loading-overlay';
import { LabelRow, LabelRows } from '@/widgets/label-rows/label-rows';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { MeterRecord, holdsMoney, isWater } from '../meter';
import {
  Obstacle,
  RechargeFields,
  RechargeOrder,
  RechargeTerms,
  amountFor,
  noLimit,
  obstacleOf,
  quantityFor,
  rechargeOrder,
} from '../recharge-terms';
import { WaterElectricityRechargeService } from '../water-electricity-recharge.service';

/** The form that recharges a meter by an amount or a quantity, and opens the payment centre. */
@Component({
  selector: 'app-recharge-form',
  imports: [IonContent, IonFooter, LabelRows, LoadFailed, ReactiveFormsModule],
  templateUrl: './recharge-form.html',
  styleUrl: './recharge-form.scss',
})
export class RechargeForm {
  readonly id = input.required<string>();
  readonly roomId = input.required<string>();
  /** Loads whether the recharge is invoiced. */
  readonly invoiced = input.required<Observable<boolean>>();
  /** The rows that the page shows about the meter and its prices. */
  readonly rowsOf = input.required<(terms: RechargeTerms) => LabelRow<RechargeTerms>[]>();

  private readonly meters = inject(WaterElectricityRechargeService);
  private readonly user = inject(AppConfigService).user;
  private readonly storage = inject(KeyValueStorage);
  private readonly dialogs = inject(Dialogs);
  private readonly whenAccepted = accepted();
  private readonly stack = inject(PageStack);
  private readonly overlay = inject(LoadingOverlay);
  private readonly content = viewChild(IonContent);

  /** Nothing can be entered before all of it is known: a price that came later would change the amount. */
  protected readonly terms = new Loaded(
    () => this.findTerms().pipe(finalize(this.overlay.cover())),
    () => this.id(),
  );
  protected readonly rows = computed(() => {
    const terms = this.terms.value();
    return terms ? this.rowsOf()(terms) : [];
  });
  protected readonly form = inject(NonNullableFormBuilder).group({ amount: '', credit: '' });
  private entered: RechargeFields['entered'] = 'amount';
  protected readonly holdsMoney = holdsMoney;

  constructor() {
    this.follow('amount', 'credit', quantityFor);
    this.follow('credit', 'amount', amountFor);
    inject(Keyboard)
      .shown.pipe(takeUntilDestroyed())
      .subscribe((height) => void this.content()?.scrollToPoint(0, height));
  }

  /** Called whenever the page is entered. Loads a blocked meter again, since its bills may have been paid. */
  load() {
    if (!this.terms.value()?.limit) this.terms.load();
  }

  protected confirm(terms: RechargeTerms) {
    const fields = { ...this.form.getRawValue(), entered: this.entered };
    const obstacle = obstacleOf(terms, fields);
    if (obstacle) return void this.explain(obstacle);
    this.meters
      .checkRecharge(terms.meter.snNum)
      .pipe(
        // The call shows no overlay, but an amount that is changed now would not count.
        finalize(this.overlay.cover()),
        ifAny,
        switchMap((pending) => (pending && pending.num > 0 ? this.askToGoOn(pending.msg) : of(true))),
        filter(Boolean),
        switchMap(() => this.order(rechargeOrder(terms, fields))),
      )
      .subscribe();
  }

  private findTerms(): Observable<RechargeTerms> {
    return forkJoin({
      prices: this.meters.getPayPriceData(this.roomId(), this.id()).pipe(successful, filter(Boolean)),
      meter: this.meters.getPayDetailData(this.id()).pipe(successful, filter(Boolean)),
      // A refusal blocks the recharge as a limit of 0 does: both say why in their message.
      most: this.meters
        .getPrepaidElePowe(this.id())
        .pipe(map((reply) => (reply.status === 0 ? reply : { ...reply, object: 0 }))),
      invoiced: this.invoiced(),
    }).pipe(
      switchMap(({ most, ...terms }) =>
        this.minimumOf(terms.meter).pipe(
          map((minimum) => ({
            ...terms,
            minimum,
            limit: Number(most.object) === -1 ? noLimit : amountIn(most.object),
            limitText: most.message ?? '',
          })),
        ),
      ),
    );
  }

  private minimumOf({ waterAndElectricity, ...meter }: MeterRecord) {
    if (holdsMoney(meter)) return of(0);
    const paramCodeTxt = isWater(waterAndElectricity) ? '水表' : '电表';
    return this.meters.listAllToJson({ paramCodeTxt, parkId: this.user().activeParkId }).pipe(
      ifAny,
      map((limits) => amountIn(limits?.[0]?.paramValue)),
    );
  }

  /** Works out one field while the other is typed. Mistakes show on confirming: alerts would interrupt the typing. */
  private follow(
    entered: RechargeFields['entered'],
    other: RechargeFields['entered'],
    convert: typeof quantityFor,
  ) {
    const { [entered]: typed, [other]: workedOut } = this.form.controls;
    typed.valueChanges.pipe(takeUntilDestroyed()).subscribe((text) => {
      this.entered = entered;
      const terms = this.terms.value();
      if (terms) workedOut.setValue(convert(terms, text), { emitEvent: false });
    });
  }

  private async explain({ text, billsHelp, keepsFields }: Obstacle) {
    if (!keepsFields) this.form.reset(undefined, { emitEvent: false });
    if (!billsHelp) await this.dialogs.alert(text, { title: '温馨提示' });
    else if (await this.dialogs.confirm(text)) await this.stack.push('MyBillsPage');
  }

  /** Asks whether to recharge although earlier recharges are still unpaid. If not, the page closes. */
  private async askToGoOn(question: string) {
    const goesOn = await this.dialogs.confirm(question, { backdropDismiss: false });
    if (!goesOn) await this.stack.pop();
    return goesOn;
  }

  private order(order: RechargeOrder) {
    const openId = holdsMoney(order) ? {} : { openId: this.storage.get('openId') };
    return this.meters.onlineRechargeForApp({ ...order, ...openId }).pipe(
      this.whenAccepted,
      switchMap(async (reply) => {
        // With a meter that holds money `msg` is no refusal.
        const refusal = reply.errorMsg || (!holdsMoney(order) && reply.msg);
        if (refusal) await this.explain({ text: refusal, billsHelp: true, keepsFields: true });
        else if (!reply.bankOrderId) await this.dialogs.alert(reply.msg);
        else
          await this.stack.push('PayCenterPage', {
            id: reply.bankOrderId,
            paysFor: this.id(),
            backUrl: 'WaterElectricityRechargePage',
          });
      }),
    );
  }
}
