import { Component, DestroyRef, inject, signal } from '@angular/core';

/**
 * The bar above a framed web page while it loads. Its real progress is unknown: the bar grows in random steps and waits
 * near its end until the page removes it.
 */
@Component({
  selector: 'progress-bar',
  template: `<div [style.width.%]="value()"></div>`,
  styles: `
    :host {
      display: block;
      height: 2px;
    }

    div {
      height: 100%;
      background: #f4c61b;
      transition: width 0.2s;
    }
  `,
})
export class ProgressBar {
  protected readonly value = signal(0);

  constructor() {
    this.advance();
    const steps = setInterval(() => this.advance(), 500);
    inject(DestroyRef).onDestroy(() => clearInterval(steps));
  }

  private advance() {
    this.value.update((value) => Math.min(92, value + 1 + Math.floor(Math.random() * 19)));
  }
}
