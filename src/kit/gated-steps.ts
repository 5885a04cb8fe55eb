import { signal } from '@angular/core';

/** The steps of a form that are taken one by one: forward only past the check of the step shown, back at any time. */
export class GatedSteps {
  private readonly present = signal(0);
  private readonly furthest = signal(0);
  readonly shown = this.present.asReadonly();
  /** The last step that the person has come to. The page draws none after it, so that no finger gets there. */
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
