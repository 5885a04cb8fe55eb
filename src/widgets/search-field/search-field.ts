/*
 * Typing, Enter and the clear button all go through `tell`, which sends the text with its own
 * pause into one subject. The constructor's pipeline waits for that pause and passes on just the
 * latest text. So Enter during the 600 ms after a keystroke replaces the waiting text and gives
 * one search, not two.
 */
import { Component, input, output } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Subject, debounce, timer } from 'rxjs';
import { Icon } from '../icon/icon';

/** A search field. It emits its text when the typing pauses, and at once on Enter or when it was emptied. */
@Component({
  selector: 'app-search-field',
  imports: [Icon],
  template: `
    <app-icon name="icon-sousuo" />
    <input
      #field
      type="search"
      enterkeyhint="search"
      autocomplete="off"
      [placeholder]="placeholder()"
      [value]="text() ?? ''"
      (input)="tell(field.value, field.value ? 600 : 0)"
      (keydown.enter)="field.blur(); tell(field.value, 0)"
    />
    <button
      type="button"
      aria-label="清除"
      (mousedown)="$event.preventDefault()"
      (click)="field.value = ''; tell('', 0)"
    >
      <app-icon name="icon-qingchu" />
    </button>
  `,
  styles: `
    :host {
      display: flex;
      flex: 1;
      align-items: center;
      gap: var(--gap-small);
      min-width: 0;
      padding: 0 var(--gap);
      border-radius: var(--radius-small);
      background: var(--card);
      color: var(--text-faint);
    }

    input {
      height: var(--touch);

      &:placeholder-shown + button {
        display: none;
      }
    }

    button {
      display: grid;
      place-items: center;
      width: 40px;
      height: var(--touch);
      margin-right: calc(-1 * var(--gap));
    }
  `,
})
export class SearchField {
  readonly placeholder = input('搜索');
  /** The present search text. */
  readonly text = input<string | null>();
  readonly searched = output<string>();
  private readonly told = new Subject<{ text: string; pause: number }>();

  /**
   * `takeUntilDestroyed` needs the injection context of the constructor. It stands after
   * `debounce` so that a text still waiting is dropped on destroy; placed before it, completion
   * would flush that text into an output already destroyed.
   */
  constructor() {
    // One search for a burst of typing.
    this.told
      .pipe(
        debounce(({ pause }) => timer(pause)),
        takeUntilDestroyed(),
      )
      .subscribe(({ text }) => this.searched.emit(text));
  }

  /**
   * A pause of 0 still goes through a timer, so the output fires shortly after this call returns,
   * not during it.
   */
  protected tell(text: string, pause: number) {
    this.told.next({ text, pause });
  }
}
