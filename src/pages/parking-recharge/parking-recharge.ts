/*
 * Loads the parking cards for the current user and settles what has to happen before one can be
 * recharged. A card with a company goes through the tenant check, whose status picks the next
 * step; a card without one goes straight to the other check. Both routes to a recharge meet in
 * `openRecharge`, which hands just the card's id to the next page.
 */
import { Component, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { map } from 'rxjs';
import { DictConstants } from '@/kit/dict-constants';
import { Loaded } from '@/kit/loaded';
import { rowsIn, successful } from '@/kit/replies';
import { PageStack } from '@/navigation/page-stack';
import { CodeToLabelPipe } from '@/pipes/code-to-label';
import { DateTextPipe } from '@/pipes/date-text';
import { EmptyValuePipe } from '@/pipes/empty-value';
import { answered } from '@/providers/accepted';
import { AppConfigService } from '@/providers/app-config-service';
import { Dialogs } from '@/providers/dialogs';
import { Icon } from '@/widgets/icon/icon';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { PageHeader } from '@/widgets/page-header/page-header';
import { ParkingCard, ParkingCardsService } from './parking-cards.service';
import { PlateChange } from './plate-change/plate-change';

/** The monthly parking cards of the person's company, to be recharged. */
@Component({
  selector: 'page-parking-recharge',
  imports: [
    CodeToLabelPipe,
    DateTextPipe,
    EmptyValuePipe,
    Icon,
    IonContent,
    LoadFailed,
    PageHeader,
    PlateChange,
  ],
  templateUrl: './parking-recharge.html',
  styleUrl: './parking-recharge.scss',
})
export class ParkingRechargePage {
  private readonly service = inject(ParkingCardsService);
  private readonly user = inject(AppConfigService).user;
  private readonly stack = inject(PageStack);
  private readonly dialogs = inject(Dialogs);
  private readonly whenAnswered = answered();

  protected readonly sexes = DictConstants.SEX;
  /**
   * The request is built inside the function, so `user()` is read when the function runs, not when
   * the page is created.
   */
  protected readonly cards = new Loaded(() =>
    this.service.getparkPayListData(this.user()).pipe(
      successful,
      map((reply) => rowsIn(reply?.collection)),
    ),
  );
  /** The card that is to get another plate. */
  protected readonly changing = signal<ParkingCard | undefined>(undefined);

  /**
   * Ionic also calls this on the way back from a page pushed above, so changes made there show up
   * in the list.
   */
  ionViewWillEnter() {
    this.cards.load();
  }

  /**
   * Drops a missing part together with its separator: model "A" and colour "red" give "A·red", "A"
   * alone gives "A", and neither gives an empty string.
   */
  protected carOf({ carModel, carColor }: ParkingCard) {
    return [carModel, carColor].filter(Boolean).join('·');
  }

  protected showApplications() {
    void this.stack.push('MonthCardApplyPage');
  }

  protected showRecords({ id, parkId }: ParkingCard) {
    void this.stack.push('CradPayRecordPage', { id, parkId });
  }

  /** Opens the recharge of a card once the parking server lets it. */
  protected recharge(card: ParkingCard) {
    if (!card.companyId) return this.checkWithoutTenant(card);
    this.service
      .tenantLimitFun(card.id)
      .pipe(this.whenAnswered)
      .subscribe((gate) => {
        // `String()` lets the cases match both 0 and '0'. Status 1 opens the recharge, 2 asks the
        // second check first, 0 offers the overdue bills and 3 shows the server's message; any
        // other status opens nothing.
        switch (String(gate.status)) {
          case '0':
            return void this.offerBills();
          case '1':
            return this.openRecharge(card);
          case '2':
            return this.checkWithoutTenant(card);
          case '3':
            return void this.dialogs.alert(gate.message);
        }
      });
  }

  private checkWithoutTenant(card: ParkingCard) {
    this.service
      .notTenantLimitFun(card.id)
      .pipe(this.whenAnswered)
      // The server expects this request, but the card can be recharged whatever the verdict is.
      .subscribe(() => this.openRecharge(card));
  }

  private openRecharge({ id }: ParkingCard) {
    void this.stack.push('CradRechargePage', { id });
  }

  private async offerBills() {
    if (await this.dialogs.confirm('您的租金/物业缴费单已逾期,请完成缴费后再充值,是否立即去缴费'))
      await this.stack.push('MyBillsPage');
  }
}
