/*
 * Splits the person's invitations under two titles by their status. One list from the server feeds
 * `lists`; `shown` picks the part for the selected title, and `isEmpty` looks at both. If both are
 * empty, a button emits `checked`, on which `CouponTab` turns to the page with the code. Whether a
 * code exists changes only the wording there.
 */
import { Component, computed, inject, output, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { IonContent } from '@ionic/angular/ion-content';
import { Loaded } from '@/kit/loaded';
import { Icon } from '@/widgets/icon/icon';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { SlideTitles } from '@/widgets/slides/slide-titles';
import { InvitationService, allRows } from '../coupon-tab.service';

/** Whom the person has invited, and who of them has joined. */
@Component({
  selector: 'page-my-invitation',
  imports: [Icon, IonContent, LoadFailed, SlideTitles],
  template: `
    <app-slide-titles [titles]="['邀请中', '邀请成功']" [(selected)]="selected" />
    <ion-content>
      @if (isEmpty()) {
        <div class="empty-state">
          <img src="assets/global/noneData.svg" alt="" />
          <p>
            {{ hasCode() ? '没有记录哦，赶紧去' : '赶快去'
            }}<button class="link" (click)="checked.emit()">
              {{ hasCode() ? '分享我的邀请码' : '生成我的邀请码' }}
            </button>
          </p>
        </div>
      } @else if (shown().length) {
        <div class="card lines">
          @for (invitation of shown(); track $index) {
            <div class="row">
              <app-icon name="icon-dianhua" />
              {{ invitation.invitedUserPhone }}
              @if (selected() === 0) {
                <span class="badge warn">邀请中</span>
              } @else {
                <span class="badge good">邀请成功</span>
              }
            </div>
          }
        </div>
      }
      <app-load-failed [of]="invitations" />
    </ion-content>
  `,
  styles: `
    .row {
      display: flex;
      align-items: center;
      gap: var(--gap-small);
      min-height: 52px;

      + .row {
        border-top: 1px solid var(--line);
      }

      app-icon {
        color: var(--accent);
      }

      .badge {
        margin-left: auto;
      }
    }

    .link {
      min-height: var(--touch);
    }
  `,
})
export class MyInvitation {
  private readonly service = inject(InvitationService);
  /** Emits when the person wants to see their code. */
  readonly checked = output();

  /**
   * `toSignal` subscribes at once, so `service` has to be initialised above it. The question is
   * asked once for each creation of the page, not at each entry. Until the reply comes, the
   * wording is that for a person without a code.
   */
  protected readonly hasCode = toSignal(this.service.checkHaveCode(), { initialValue: false });
  protected readonly invitations = new Loaded(() => this.service.relation().pipe(allRows));
  /** The invitations under each title. Those in any other state are not shown. */
  private readonly lists = computed(() =>
    [[0, 1], [2]].map((states) =>
      (this.invitations.value() ?? []).filter(({ status }) => states.includes(Number(status))),
    ),
  );
  protected readonly selected = signal(0);
  /**
   * With the statuses '1', 2 and 0 the lists hold ['1', 0] and [2], as `Number` treats text and
   * numbers alike; title 1 then shows the single joined one. Before anything is loaded this is
   * empty.
   */
  protected readonly shown = computed(() => this.lists()[this.selected()] ?? []);
  /**
   * Waits for a loaded value, so the empty state does not flash up during the first load. If only
   * the selected title has no invitations, neither the card nor the empty state is shown.
   */
  protected readonly isEmpty = computed(
    () => !!this.invitations.value() && this.lists().every((list) => !list.length),
  );

  ionViewWillEnter() {
    this.invitations.load();
  }
}
