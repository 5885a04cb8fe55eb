import { Injectable, computed, inject, signal } from '@angular/core';
import { AppEvents } from '@/providers/app-events';
import { PageStack } from './page-stack';

/** The stacks that a page may need beside its own. */
@Injectable({ providedIn: 'root' })
export class Navigation {
  private readonly bottom = signal<PageStack | undefined>(undefined);
  private readonly tab = signal<PageStack | undefined>(undefined);
  private readonly modals = signal<readonly PageStack[]>([]);

  /** The stack that the person moves on: the selected tab's, or the app's own while no tabs are shown. */
  readonly active = computed(() => this.tab() ?? this.bottom());
  readonly hasModal = computed(() => this.modals().length > 0);
  /** The `statusText` of the page on top, modals included. */
  readonly statusText = computed(() => (this.modals().at(-1) ?? this.active())?.statusText() ?? 'default');

  /** Whether a change has failed since the page on screen loaded. */
  private isOutdated = false;

  constructor() {
    inject(AppEvents).changeFailed.subscribe(() => {
      this.isOutdated = true;
      this.renewOutdated();
    });
  }

  /** The app's own stack. What becomes its root replaces everything, tabs included. */
  get root() {
    const root = this.bottom();
    if (!root) throw new Error('The app has not started yet.');
    return root;
  }

  start(root: PageStack) {
    this.bottom.set(root);
  }

  openModal(stack: PageStack) {
    this.modals.update((open) => [...open, stack]);
  }

  closeModal(stack: PageStack) {
    this.modals.update((open) => open.filter((other) => other !== stack));
    this.renewOutdated();
  }

  showTab(stack: PageStack) {
    this.tab.set(stack);
  }

  /** Leaves another tab shown: when the tabs are rebuilt, the old ones leave after the new ones have come. */
  hideTab(stack: PageStack | undefined) {
    this.tab.update((shown) => (shown === stack ? undefined : shown));
  }

  /** Loads the page on screen again, but not below a modal: its form keeps what was typed, and may still be sent. */
  private renewOutdated() {
    if (!this.isOutdated || this.hasModal()) return;
    this.isOutdated = false;
    this.active()?.renew();
  }
}
