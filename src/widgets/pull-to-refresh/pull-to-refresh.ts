import { Component, ElementRef, effect, inject, input } from '@angular/core';
import { defineCustomElement } from '@ionic/core/components/ion-refresher.js';

/** Pull to refresh for the content of a page: `<ion-refresher [isLoading]="…" (ionRefresh)="…" />`. */
@Component({
  selector: 'ion-refresher[isLoading]',
  template: `<span class="pulling">下拉刷新</span><span class="refreshing">刷新...</span>`,
  styles: `
    :host {
      padding: 18px;
      color: var(--text-faint);
      font-size: var(--size-small);
      text-align: center;
    }

    .refreshing,
    :host(.refresher-refreshing) .pulling {
      display: none;
    }

    :host(.refresher-refreshing) .refreshing {
      display: inline;
    }
  `,
  host: { slot: 'fixed', '(ionRefresh)': 'isPulled = true' },
})
export class PullToRefresh {
  /** Whether the data is still loading. */
  readonly isLoading = input.required<boolean>();
  protected isPulled = false;
  private readonly refresher = inject<ElementRef<HTMLIonRefresherElement>>(ElementRef).nativeElement;

  constructor() {
    defineCustomElement();
    effect(() => {
      // Completing a refresher that nobody pulled would make it flash.
      if (this.isLoading() || !this.isPulled) return;
      this.isPulled = false;
      void this.refresher.complete();
    });
  }
}
