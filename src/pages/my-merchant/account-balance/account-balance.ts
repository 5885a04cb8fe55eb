/*
 * Each time the page is entered it restores the mask choice from storage and then loads one of two
 * figures, depending on the channel type: today's total for a direct channel, the balance for the
 * others. Only the balance branch also asks whether the merchant manages its own pay, and that
 * answer, together with a permission, decides whether withdrawing is possible. A withdrawal starts
 * from the loaded balance, so the check against the minimum and the amount handed to the next page
 * come from the same value.
 */
import { Component, computed, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { map } from 'rxjs';
import { Loaded } from '@/kit/loaded';
import { amountIn } from '@/kit/money';
import { successful } from '@/kit/replies';
import { PageStack } from '@/navigation/page-stack';
import { EmptyValuePipe } from '@/pipes/empty-value';
import { KeyValueStorage } from '@/platform/storage';
import { AppConfigService } from '@/providers/app-config-service';
import { Dialogs } from '@/providers/dialogs';
import { Icon } from '@/widgets/icon/icon';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { PageHeader } from '@/widgets/page-header/page-header';
import { AccountBalanceService, ChannelType, isDirect } from './account-balance.service';
import { leastWithdrawal, tooLittle } from './account-balance-withdraw/withdrawal-amount';

/** The merchant's balance or today's takings, and the way to payments, withdrawals, fees and the settlement account. */
@Component({
  selector: 'page-account-balance',
  imports: [EmptyValuePipe, Icon, IonContent, LoadFailed, PageHeader],
  templateUrl: './account-balance.html',
  styleUrl: './account-balance.scss',
})
export class AccountBalancePage {
  readonly type = input<ChannelType>('1');
  private readonly account = inject(AccountBalanceService);
  private readonly storage = inject(KeyValueStorage);
  private readonly dialogs = inject(Dialogs);
  private readonly user = inject(AppConfigService).user;
  protected readonly stack = inject(PageStack);

  protected readonly isDirect = computed(() => isDirect(this.type()));
  protected readonly balance = new Loaded(() => this.account.getBalance().pipe(successful));
  /**
   * A successful reply that carries no total counts as 0.
   */
  protected readonly total = new Loaded(() =>
    this.account.getToadyAmountByLoginUser().pipe(
      successful,
      map((total) => total ?? 0),
    ),
  );
  protected readonly isMasked = signal(false);
  /** Whether the merchant withdraws by itself. */
  private readonly isOwnManager = signal(true);

  protected readonly hasBills = computed(() => !!this.user().menuMap?.['pay-detail']);
  protected readonly hasRecords = computed(() => !!this.user().menuMap?.['settle-record']);
  /**
   * The manager answer counts as yes until its reply comes, so up to then the permission alone
   * decides.
   */
  protected readonly canWithdraw = computed(
    () => this.isOwnManager() && !!this.user().permsOpMap?.['helibao:withdrawal'],
  );
  /**
   * The comparison is strict: a balance of exactly the least withdrawal is enough.
   */
  protected readonly isTooLittle = computed(
    () => amountIn(this.balance.value()?.t1Balance) < leastWithdrawal,
  );

  ionViewWillEnter() {
    // Nothing stored counts as '0', which is unmasked. A stored value other than '0' or '1' leaves
    // the mask as it is.
    const masked = this.storage.get('zelvi-balance-check') || '0';
    if (masked === '0' || masked === '1') this.isMasked.set(masked === '1');
    if (this.isDirect()) return this.total.load();
    this.balance.load();
    this.account
      .isNormalPayManager()
      .subscribe((reply) => this.isOwnManager.set(reply.status === 0 && !!reply.object));
  }

  protected toggleMask() {
    this.isMasked.update((masked) => !masked);
    // Written after the flip, in the form that ionViewWillEnter reads back.
    this.storage.set('zelvi-balance-check', this.isMasked() ? '1' : '0');
  }

  protected withdraw() {
    if (this.isTooLittle()) return void this.dialogs.alert(tooLittle, { title: '' });
    void this.stack.push('AccountBalanceWithdrawPage', {
      canTakeBalance: amountIn(this.balance.value()?.t1Balance),
    });
  }
}
