import { DOCUMENT, Injectable, inject } from '@angular/core';

/** Covers the app while requests run and takes every tap from the very moment the first one starts. */
@Injectable({ providedIn: 'root' })
export class LoadingOverlay {
  private readonly element = inject(DOCUMENT).getElementById('loading-overlay');
  private running = 0;

  get isCovering() {
    return this.running > 0;
  }

  /** Covers the app until the returned function is called. */
  cover() {
    this.change(1);
    let covered = true;
    return () => {
      if (covered) this.change(-1);
      covered = false;
    };
  }

  private change(by: 1 | -1) {
    this.running += by;
    this.element?.toggleAttribute('hidden', this.running === 0);
  }
}
