/*
 * Holds the list of rewards and their sum, fetched by two separate requests. `ionViewWillEnter`
 * starts both; `CouponTab` calls it, since it shows this page inside itself. From a reward, `open`
 * leads to the page with its order.
 */
import { Component, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { map } from 'rxjs';
import { Loaded } from '@/kit/loaded';
import { toThousands } from '@/kit/money';
import { successful } from '@/kit/replies';
import { PageStack } from '@/navigation/page-stack';
import { DateTextPipe } from '@/pipes/date-text';
import { EmptyValuePipe } from '@/pipes/empty-value';
import { Icon } from '@/widgets/icon/icon';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { Popup } from '@/widgets/popup/popup';
import { CashReward, InvitationService, allRows } from '../coupon-tab.service';

/** What the person has earned by the orders of those they invited. */
@Component({
  selector: 'page-award',
  imports: [DateTextPipe, EmptyValuePipe, Icon, IonContent, LoadFailed, Popup],
  templateUrl: './award.html',
  styleUrl: './award.scss',
})
export class Award {
  private readonly invitations = inject(InvitationService);
  private readonly stack = inject(PageStack);

  protected readonly rewards = new Loaded(() => this.invitations.reward().pipe(allRows));
  /**
   * The server counts this sum; it is not added up from `rewards`. A successful reply without an
   * amount becomes 0, so a person with no rewards still gets a number.
   */
  protected readonly total = new Loaded(() =>
    this.invitations.amount().pipe(
      successful,
      map((total) => total ?? 0),
    ),
  );
  protected readonly rulesShown = signal(false);
  protected readonly toThousands = toThousands;

  ionViewWillEnter() {
    this.rewards.load();
    this.total.load();
  }

  /**
   * `Order` has an input of the same name, `obj`, and takes only the id from it.
   */
  protected open(obj: CashReward) {
    void this.stack.push('Order', { obj });
  }
}
