/*
 * Finds receivers by their account and gives one of them the coupon in `obj`. `find` fills
 * `accounts`; `affirm` clears `receiver`, sends the gift and reports the outcome. After a success
 * the result page follows, while a refusal leaves the person here.
 */
import { Component, computed, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { times } from '@/kit/money';
import { ifAny, rowsIn } from '@/kit/replies';
import { PageStack } from '@/navigation/page-stack';
import { accepted } from '@/providers/accepted';
import { ToastMessageService } from '@/providers/toast-message-service';
import { Icon } from '@/widgets/icon/icon';
import { NoSubject } from '@/widgets/load-failed/no-subject';
import { PageHeader } from '@/widgets/page-header/page-header';
import { Popup } from '@/widgets/popup/popup';
import { CouponCard } from '../coupon-card/coupon-card';
import { CashCoupon, GiftReceiver, InvitationService } from '../coupon-tab.service';

/** Gives a cash coupon to another user, which costs it a tenth of its value. */
@Component({
  selector: 'page-ticket-give',
  imports: [CouponCard, Icon, IonContent, NoSubject, PageHeader, Popup],
  templateUrl: './ticket-give.html',
  styleUrl: './ticket-give.scss',
})
export class TicketGive {
  readonly obj = input<CashCoupon>();
  private readonly invitations = inject(InvitationService);
  private readonly toasts = inject(ToastMessageService);
  private readonly whenAccepted = accepted();
  private readonly stack = inject(PageStack);

  /** The coupon as its receiver will get it. */
  protected readonly gift = computed(() => {
    const coupon = this.obj();
    // A face value of 270 becomes 243. The copy leaves `obj` as it was, and `coupon &&` passes on
    // `undefined` if the page has no coupon. This value is not sent: `affirm` uses only ids.
    return coupon && { ...coupon, fullReduction: times(coupon.fullReduction, 0.9) };
  });
  protected readonly accounts = signal<readonly GiftReceiver[]>([]);
  protected readonly receiver = signal<GiftReceiver | undefined>(undefined);

  protected find(account: string) {
    // An empty entry clears the earlier results without asking the server.
    if (!account) return this.accounts.set([]);
    this.invitations
      .findCanGiveGiftUser(account)
      .pipe(ifAny)
      .subscribe((found) => {
        this.accounts.set(rowsIn(found?.collection));
        // Checked on the rows just stored, so a reply without a collection and one with an empty
        // collection give the same message.
        if (!this.accounts().length) this.toasts.showInfoString('暂无数据');
      });
  }

  protected affirm({ adminUserId }: GiftReceiver, { id }: CashCoupon) {
    // Cleared before the request goes out, so the choice is gone even if the gift is refused.
    this.receiver.set(undefined);
    this.invitations
      .giveCoupon(adminUserId, id)
      .pipe(this.whenAccepted)
      .subscribe((refusal) => {
        // Returning here keeps a refusal from reaching the success message and the result page.
        if (refusal) return this.toasts.showInfoString(refusal);
        this.toasts.showInfoString('赠送成功');
        // The two seconds leave time to read the message. `num: 1` selects the second entry of
        // `results` on that page.
        setTimeout(() => void this.stack.push('TicketComplect', { num: 1 }), 2000);
      });
  }
}
