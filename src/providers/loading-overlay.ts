import { DOCUMENT, Injectable, inject } from '@angular/core';

/** Covers the app while requests run and takes every tap from the very moment the first one starts. */
@Injectable({ providedIn: 'root' })
export class LoadingOverlay {
  private readonly element = inject(DOCUMENT).getElementById('loading-overlay');
  private readonly covers = new Set<{ caption: string }>();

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
