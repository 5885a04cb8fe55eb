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
  /** What can be read on the page that lies above all others. */
  readonly statusText = computed(() => (this.modals().at(-1) ?? this.active())?.statusText() ?? 'default');

  constructor() {
    // What stands above the page, such as a form in a modal, keeps what was typed.
    inject(AppEvents).changeFailed.subscribe(() => this.hasModal() || this.active()?.renew());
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
  }

  showTab(stack: PageStack) {
    this.tab.set(stack);
  }

  /** When the tabs are built anew, the old ones leave last: they must not take the new ones away. */
  hideTab(stack: PageStack | undefined) {
    this.tab.update((shown) => (shown === stack ? undefined : shown));
  }
}
