import { Injectable, computed, effect, inject, signal, untracked } from '@angular/core';
import { KeyValueStorage } from '@/platform/storage';
import { AppEvents } from '@/providers/app-events';
import { LoadingOverlay } from '@/providers/loading-overlay';
import { PageStack } from './page-stack';

/** The stacks that a page may need beside its own. */
@Injectable({ providedIn: 'root' })
export class Navigation {
  private readonly bottom = signal<PageStack | undefined>(undefined);
  private readonly tab = signal<PageStack | undefined>(undefined);
  private readonly modals = signal<readonly PageStack[]>([]);

  /** The stack that the person moves on: the selected tab's, or the app's own while no tabs are shown. */
  readonly active = computed(() => this.tab() ?? this.bottom());
  /** The `statusText` of the page on top, modals included. */
  readonly statusText = computed(() => (this.modals().at(-1) ?? this.active())?.statusText() ?? 'default');

  constructor() {
    const overlay = inject(LoadingOverlay);
    const storage = inject(KeyValueStorage);
    const isOutdated = signal(false);
    inject(AppEvents).changeFailed.subscribe(() => isOutdated.set(true));
    // Waits until alerts and modals are closed: loading would cover the reason of the failure, and below a modal a form
    // keeps what was typed and may still be sent.
    effect(() => {
      if (!isOutdated() || overlay.hasBox()) return;
      isOutdated.set(false);
      // When the session has expired, each request of the page would show an alert above the sign-in page.
      if (storage.get('isLogin') !== '0') untracked(() => this.active()?.renew());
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
  }

  showTab(stack: PageStack) {
    this.tab.set(stack);
  }

  /** Leaves another tab shown: when the tabs are rebuilt, the old ones leave after the new ones have come. */
  hideTab(stack: PageStack | undefined) {
    this.tab.update((shown) => (shown === stack ? undefined : shown));
  }
}
