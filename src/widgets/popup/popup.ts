import { Component, output } from '@angular/core';

/**
 * A box over the page, there for as long as the page shows it. A tap beside it and the phone's back button ask the
 * page to close it. With the class "firm" a tap does not, since something typed would be lost; with "sheet" the box
 * stands at the foot of the page.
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
