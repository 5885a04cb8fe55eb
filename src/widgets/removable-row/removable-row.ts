import { Component, output } from '@angular/core';

/** A row of a list, given between the tags. A swipe to the left shows the button "删除". */
@Component({
  selector: 'app-removable-row',
  template: `
    <ng-content />
    <button class="remove" (click)="remove.emit()">删除</button>
  `,
  styles: `
    :host {
      display: flex;
      margin-block: var(--gap);
      overflow-x: auto;
      scroll-snap-type: x mandatory;
      overscroll-behavior-x: contain;
      scrollbar-width: none;
    }

    :host > ::ng-deep .card {
      flex: none;
      width: calc(100% - 2 * var(--gap));
      margin-block: 0;
      scroll-snap-align: center;
    }

    .remove {
      flex: none;
      width: 72px;
      margin-right: var(--gap);
      border-radius: var(--radius);
      background: var(--bad);
      color: #fff;
      text-align: center;
      scroll-snap-align: end;
    }
  `,
})
export class RemovableRow {
  readonly remove = output();
}
