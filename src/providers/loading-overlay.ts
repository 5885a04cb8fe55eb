import { DOCUMENT, Injectable, inject } from '@angular/core';

/** Covers the app while requests run and takes every tap from the very moment the first one starts. */
@Injectable({ providedIn: 'root' })
export class LoadingOverlay {
  private readonly document = inject(DOCUMENT);
  private readonly element = this.document.getElementById('loading-overlay');
  private readonly covers = new Set<{ caption: string }>();

  constructor() {
    // The phone's keyboard lies above the cover: its Enter would send a form a second time.
    const stop = (event: Event) => {
      if (!this.isCovering) return;
      event.preventDefault();
      event.stopPropagation();
    };
    this.document.addEventListener('submit', stop, { capture: true });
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

  private draw() {
    const [first] = this.covers;
    this.element?.toggleAttribute('hidden', !first);
    this.element?.querySelector('span')?.replaceChildren(first?.caption ?? '');
  }
}
