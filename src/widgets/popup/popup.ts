import { Component, output } from '@angular/core';

/**
 * A box over the page, there for as long as the page shows it. A tap beside it is only reported: the page decides
 * whether that closes it.
 */
@Component({
  selector: 'app-popup',
  template: `
    <div class="beside" aria-hidden="true" (click)="beside.emit()"></div>
    <div class="box" role="dialog"><ng-content /></div>
  `,
  styles: `
    :host {
      position: fixed;
      z-index: 20;
      inset: 0;
      display: grid;
      place-items: center;
      padding: 24px;
    }

    .beside {
      position: absolute;
      inset: 0;
      background: rgb(0 0 0 / 40%);
    }

    .box {
      position: relative;
      width: 100%;
      max-height: 100%;
      overflow: auto;
      padding: 20px;
      border-radius: 16px;
      background: var(--card);
    }
  `,
})
export class Popup {
  readonly beside = output();
}
