import { Component, ElementRef, effect, inject, input } from '@angular/core';
import { defineCustomElement } from '@ionic/core/components/ion-refresher.js';

/** Stands in a page's content and lets the person pull at it: `<ion-refresher [isLoading]="…" (ionRefresh)="…" />`. */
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
  /** Whether what was asked for is still on its way. */
  readonly isLoading = input.required<boolean>();
  protected isPulled = false;
  private readonly refresher = inject<ElementRef<HTMLIonRefresherElement>>(ElementRef).nativeElement;

  constructor() {
    defineCustomElement();
    effect(() => {
      // To complete a refresher that nobody pulled would make it flash up.
      if (this.isLoading() || !this.isPulled) return;
      this.isPulled = false;
      void this.refresher.complete();
    });
  }
}
