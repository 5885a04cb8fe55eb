/*
 * Loads the person's coupons in one go and divides them among the tabs on the phone, so changing
 * the tab calls no server. `selected` is an index into `couponTabs`, and `shown` keeps the coupons
 * for which `tabOf` names that title. `CouponTab` calls `ionViewWillEnter`, which starts the
 * loading.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { Loaded } from '@/kit/loaded';
import { PageStack } from '@/navigation/page-stack';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { SlideTitles } from '@/widgets/slides/slide-titles';
import { Marks, StatusMark } from '@/widgets/status-mark/status-mark';
import { CouponCard } from '../coupon-card/coupon-card';
import { CashCoupon, InvitationService, allRows } from '../coupon-tab.service';
import { couponTabs, maskAccount, mayGive, tabOf } from './cash-coupon';

/** The person's cash coupons. Some can be given to somebody else. */
@Component({
  selector: 'page-my-ticket',
  imports: [CouponCard, IonContent, LoadFailed, SlideTitles, StatusMark],
  templateUrl: './my-ticket.html',
  styleUrl: './my-ticket.scss',
})
export class MyTicket {
  private readonly invitations = inject(InvitationService);
  private readonly stack = inject(PageStack);

  protected readonly coupons = new Loaded(() => this.invitations.couponManage().pipe(allRows));
  protected readonly titles = couponTabs;
  protected readonly selected = signal(0);
  /**
   * A coupon with status 4 appears under no title, as `tabOf` gives `undefined` for it. The order
   * of `couponTabs` has to be that of the titles, since one index serves both.
   */
  protected readonly shown = computed(() =>
    (this.coupons.value() ?? []).filter((coupon) => tabOf(coupon) === couponTabs[this.selected()]),
  );
  /**
   * Keyed by status and finer than the tabs: 0 and 2 are both listed under 未使用, but read 未激活 and
   * 待使用.
   */
  protected readonly marks: Marks = {
    0: { text: '未激活' },
    1: { text: '待使用', tone: 'accent' },
    2: { text: '待使用', tone: 'accent' },
    6: { text: '已过期' },
    8: { text: '已使用' },
  };
  protected readonly mayGive = mayGive;
  protected readonly maskAccount = maskAccount;

  ionViewWillEnter() {
    this.coupons.load();
  }

  protected give(obj: CashCoupon) {
    void this.stack.push('TicketGive', { obj });
  }
}
