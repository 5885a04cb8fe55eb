/*
 * Shows a list of actions that the page supplies, for as long as one signal is true. The button
 * toggles the signal; a tap beside the menu or a choice clears it.
 */
import { Component, input, signal } from '@angular/core';
import { Icon } from '../icon/icon';

export interface MenuItem {
  /**
   * The template tracks items by label, so labels have to differ within one menu.
   */
  label: string;
  act: () => unknown;
}

/** The menu of actions for the record on a page, opened by a button in the title bar. */
@Component({
  selector: 'app-more-menu',
  imports: [Icon],
  template: `
    <button class="icon-button" aria-label="更多" (click)="open.set(!open())">
      <app-icon name="icon-gengduo" />
    </button>
    @if (open()) {
      <div class="beside" aria-hidden="true" (click)="open.set(false)"></div>
      <div class="menu" role="menu">
        @for (item of items(); track item.label) {
          <button role="menuitem" (click)="choose(item)">{{ item.label }}</button>
        }
      </div>
    }
  `,
  styleUrl: './more-menu.scss',
})
export class MoreMenu {
  readonly items = input.required<readonly MenuItem[]>();
  protected readonly open = signal(false);

  protected choose(item: MenuItem) {
    // Closed first, so the menu goes away even if the action throws.
    this.open.set(false);
    item.act();
  }
}
