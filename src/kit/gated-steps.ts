import { signal } from '@angular/core';

/** The steps of a form. The next one opens only when the present one passes its check; earlier ones open any time. */
export class GatedSteps {
  private readonly present = signal(0);
  private readonly furthest = signal(0);
  readonly shown = this.present.asReadonly();
  /** The last step that was opened. The page draws none after it, so that nobody swipes past a check. */
  readonly reached = this.furthest.asReadonly();

  constructor(private readonly passes: (step: number) => boolean) {}

  next() {
    if (!this.passes(this.present())) return;
    this.present.update((step) => step + 1);
    this.furthest.update((step) => Math.max(step, this.present()));
  }

  /** Goes to a step that was reached before; any later one counts as "next". */
  select(step: number) {
    if (step <= this.furthest()) this.present.set(step);
    else this.next();
  }
}
