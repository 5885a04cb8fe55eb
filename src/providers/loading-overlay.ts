import { DOCUMENT, DestroyRef, Injectable, computed, inject, signal } from '@angular/core';
import type { HTMLIonOverlayElement, OverlayEventDetail } from '@ionic/core';

type Box = HTMLIonOverlayElement & Pick<HTMLIonModalElement, 'onWillDismiss'>;

/** Covers the app while requests run and takes every tap from the very moment the first one starts. */
@Injectable({ providedIn: 'root' })
export class LoadingOverlay {
  private readonly document = inject(DOCUMENT);
  private readonly element = this.document.getElementById('loading-overlay');
  private readonly covers = new Set<{ caption: string }>();
  private postponed?: HTMLElement;
  private readonly boxes = signal(0);
  /** Whether an alert, a sheet or a modal is open. */
  readonly hasBox = computed(() => this.boxes() > 0);

  constructor() {
    // Unit tests share one document: the overlay of a finished test would swallow the clicks of the next.
    const destroyed = new AbortController();
    inject(DestroyRef).onDestroy(() => destroyed.abort());
    const listening = { capture: true, signal: destroyed.signal };
    let pressed: EventTarget | null = null;
    const press = ({ target }: Event) => (pressed = this.isCovering ? null : target);
    this.document.addEventListener('pointerdown', press, listening);
    // The phone's keyboard lies above the cover: its Enter key would press a button or send a form a second time.
    const stop = (event: Event) => {
      if (!this.isCovering) return;
      event.preventDefault();
      event.stopPropagation();
      // The finger came down before the cover, as when leaving a field sends a request. The tap is repeated afterwards.
      if (event.type === 'click' && pressed instanceof HTMLElement) this.postponed = pressed;
      pressed = null;
    };
    for (const again of ['click', 'submit']) this.document.addEventListener(again, stop, listening);
  }

  get isCovering() {
    return this.covers.size > 0;
  }

  /** Covers the app until the returned function is called. Of several captions the first one is shown. */
  cover(caption = '加载中...') {
    const cover = { caption };
    this.covers.add(cover);
    this.draw();
    return () => {
      this.covers.delete(cover);
      this.draw();
    };
  }

  /** Shows an alert, a sheet or a modal, and returns its result. A hurried second tap does not open another one. */
  async present<Data>(make: () => Promise<Box>): Promise<OverlayEventDetail<Data>> {
    // The alert may report a failed check: the tap that waited for the check must not be repeated then.
    this.postponed = undefined;
    const uncover = this.cover();
    this.boxes.update((count) => count + 1);
    try {
      const box = await make();
      // Listens before it is shown: its buttons can be pressed while it still slides in.
      const closing = box.onWillDismiss<Data>();
      box.addEventListener('willPresent', uncover);
      await box.present();
      uncover();
      return await closing;
    } finally {
      uncover();
      this.boxes.update((count) => count - 1);
    }
  }

  private draw() {
    const [first] = this.covers;
    if (!first) setTimeout(() => this.goOn());
    this.element?.toggleAttribute('hidden', !first);
    this.element?.querySelector('span')?.replaceChildren(first?.caption ?? '');
  }

  private goOn() {
    if (this.isCovering) return;
    const button = this.postponed;
    this.postponed = undefined;
    button?.click();
  }
}
