import { Component, computed, input } from '@angular/core';
import { CodeLabel } from '@/kit/code-label';

export interface Mark {
  text: string;
  tone?: 'accent' | 'good' | 'warn' | 'bad';
}

/** What the state of a record looks like, by its code; a code that is not in the table shows nothing. */
export type Marks = Readonly<Partial<Record<string, Mark>>>;

/** The marks of a vocabulary of states, grey where no tone is given. */
export const marksOf = (states: readonly CodeLabel[], tones: Partial<Record<string, Mark['tone']>>): Marks =>
  Object.fromEntries(states.map(({ code, label }) => [code, { text: label, tone: tones[String(code)] }]));

/** The state of a record, as a badge or as a stamp. */
@Component({
  selector: 'app-status-mark',
  template: `
    @if (mark(); as mark) {
      <span [class]="[look(), mark.tone ?? '']">{{ mark.text }}</span>
    }
  `,
  host: { style: 'display: contents' },
})
export class StatusMark {
  readonly marks = input.required<Marks>();
  readonly code = input.required<string | number | null | undefined>();
  readonly look = input<'badge' | 'stamp'>('badge');
  protected readonly mark = computed(() => this.marks()[String(this.code())]);
}
