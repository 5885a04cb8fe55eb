/*
 * Shows four kinds of coupon as tabs above a single card, all filled from constants in the class.
 * A tap on a tab writes its index to one signal, and the marked tab, the heading and the number
 * before the description follow from it.
 */
import { Component, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { PageStack } from '@/navigation/page-stack';
import { PageHeader } from '@/widgets/page-header/page-header';

/** A sample of the market for cash coupons that is to come: nothing can be bought yet. */
@Component({
  selector: 'page-ticket-shopping',
  imports: [IonContent, PageHeader],
  template: `
    <ion-header pageTitle="现金券交易">
      <button class="link" (click)="stack.push('BuyRecord')">购买记录</button>
    </ion-header>
    <div class="kinds" role="tablist">
      @for (kind of kinds; track kind) {
        <button
          class="chip"
          role="tab"
          [attr.aria-selected]="$index === selected()"
          [attr.aria-pressed]="$index === selected()"
          (click)="selected.set($index)"
        >
          {{ kind }}
        </button>
      }
    </div>
    <ion-content>
      <section class="card">
        <h2>{{ kinds[selected()] }}</h2>
        <p class="faint">有效期至 2023-09-09</p>
        <p class="soft">{{ selected() + 1 }}{{ description }}</p>
        <div class="card-head">
          <h2 class="accent-text">¥750</h2>
          <button class="button primary small">购买</button>
        </div>
      </section>
    </ion-content>
  `,
  styles: `
    .kinds {
      display: grid;
      grid-template-columns: 1fr 1fr;
      gap: var(--gap-small);
      padding: var(--gap);
      background: var(--card);
    }

    .chip {
      justify-content: center;
      min-height: var(--touch);
    }

    .soft {
      margin: var(--gap) 0;
      overflow-wrap: anywhere;
    }
  `,
})
export class TicketShopping {
  protected readonly stack = inject(PageStack);
  /**
   * Each tab is tracked by its own text, so the texts must stay distinct. Their order is what the
   * selected index refers to.
   */
  protected readonly kinds = ['云服务现金券', '水电表现金折扣', '停车设备现金折扣', '智能开票现金券'];
  /**
   * An index into the kinds, from 0 to 3. The card shows it plus one: index 2 gives the third
   * heading and a text that starts with 3.
   */
  protected readonly selected = signal(0);
  protected readonly description = '啊'.repeat(47);
}
