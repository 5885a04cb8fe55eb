import { Component, output } from '@angular/core';

/**
 * A box over the page. After a tap beside it or on the phone's back button, `closed` asks the page to remove it. With
 * the class "firm" a tap beside it does nothing, since something typed would be lost. With "sheet" the box is at the
 * bottom.
 */
@Component({
  selector: 'app-popup',
  template: `
    <div class="beside" aria-hidden="true" (click)="closed.emit()"></div>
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

    :host(.firm) .beside {
      pointer-events: none;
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

    :host(.sheet) {
      place-items: end stretch;
      padding: 40px 0 0;

      .box {
        padding-bottom: calc(20px + env(safe-area-inset-bottom));
        border-radius: 16px 16px 0 0;
      }
    }
  `,
})
export class Popup {
  readonly closed = output();
}
