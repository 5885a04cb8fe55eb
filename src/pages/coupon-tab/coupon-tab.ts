import { Component, effect, signal, untracked, viewChild } from '@angular/core';
import { PageHeader } from '@/widgets/page-header/page-header';
import { SlideTitles } from '@/widgets/slides/slide-titles';
import { Award } from './award/award';
import { Coupon } from './coupon/coupon';
import { MyInvitation } from './my-invitation/my-invitation';
import { MyTicket } from './my-ticket/my-ticket';

/** The invitation activity: four pages under one title bar. Selecting a title creates its page again. */
@Component({
  selector: 'coupon-tab',
  imports: [Award, Coupon, MyInvitation, MyTicket, PageHeader, SlideTitles],
  template: `
    <ion-header pageTitle>
      <app-slide-titles [titles]="titles" [(selected)]="selected" />
    </ion-header>
    @switch (selected()) {
      @case (0) {
        <page-coupon #shown />
      }
      @case (1) {
        <page-my-invitation #shown (checked)="selected.set(0)" />
      }
      @case (2) {
        <page-my-ticket #shown />
      }
      @case (3) {
        <page-award #shown />
      }
    }
  `,
  styles: `
    /* Four titles have to fit beside the arrow on the narrowest phone, too. */
    app-slide-titles {
      column-gap: clamp(10px, 5vw - 6px, 20px);
      font-size: var(--size-body);
    }

    :host > :not(ion-header) {
      display: flex;
      flex: 1;
      flex-direction: column;
      min-height: 0;
    }
  `,
})
export class CouponTab {
  protected readonly titles = ['一起赚钱', '我的邀请', '我的券', '现金奖励'];
  protected readonly selected = signal(0);
  /**
   * Four elements carry the name `#shown`, but only one exists at a time, so the query yields the
   * current page.
   */
  private readonly shown = viewChild<{ ionViewWillEnter?(): void }>('shown');
  /** How often this page has been entered. */
  private readonly entries = signal(0);

  /** The four pages stand on no stack: this one calls their `ionViewWillEnter`. */
  constructor() {
    effect(() => {
      const page = this.shown();
      // A count of 0 calls nothing, so a page created before the first entry is not loaded twice.
      // `untracked` keeps signals that the page reads while loading from triggering this effect.
      if (this.entries()) untracked(() => page?.ionViewWillEnter?.());
    });
  }

  /**
   * A count and not a flag: setting `true` again would be no change and would not run the effect.
   */
  ionViewWillEnter() {
    this.entries.update((count) => count + 1);
  }
}
