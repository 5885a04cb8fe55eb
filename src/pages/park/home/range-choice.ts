import { WritableSignal, signal } from '@angular/core';
import { CodeLabel } from '@/kit/code-label';

interface Range {
  lower: number;
  upper: number;
}

/** A range such as "50-80", picked from a list or set with a slider. It counts once it is confirmed. */
export class RangeChoice {
  readonly code = signal('');
  readonly label = signal('');
  readonly range: WritableSignal<Range>;
  /** Whether the slider was moved after an entry was picked: then its range counts. */
  readonly isMoved = signal(false);

  constructor(
    readonly entries: readonly CodeLabel<string>[],
    /** The slider's end and step, and the unit of its values. */
    readonly slider: { max: number; step: number; unit: string },
    /** The unit in the label of a range that was set with the slider. */
    private readonly unit: string,
  ) {
    this.range = signal({ lower: 0, upper: slider.max });
  }

  pick({ code, label }: CodeLabel<string>) {
    this.code.set(code);
    this.label.set(label);
    this.isMoved.set(false);
  }

  move(range: Range) {
    this.range.set(range);
    this.isMoved.set(true);
    this.code.set('');
  }

  /** Returns the code of the range, which is empty for any. */
  confirm() {
    if (this.isMoved()) {
      const { lower, upper } = this.range();
      this.code.set(`${lower}-${upper}`);
      this.label.set(this.code() + this.unit);
    }
    return this.code();
  }
}
