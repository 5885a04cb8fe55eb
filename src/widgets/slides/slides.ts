import {
  Component,
  ElementRef,
  ViewEncapsulation,
  afterRenderEffect,
  inject,
  input,
  output,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { debounceTime, filter, fromEvent, merge } from 'rxjs';
import { smoothly } from '@/kit/motion';

/** Panes side by side, one of them seen. A finger pushes on to the next, and the page can select one. */
@Component({
  selector: 'app-slides',
  template: '<ng-content />',
  styleUrl: './slides.scss',
  encapsulation: ViewEncapsulation.None,
  host: {
    '(touchstart)': 'hold($event)',
    '(touchend)': 'release($event)',
    '(touchcancel)': 'release($event)',
  },
})
export class Slides {
  readonly selected = input.required<number>();
  readonly selectedChange = output<number>();
  /** A finger that rests halfway has not chosen yet. */
  protected held = false;

  constructor() {
    const strip = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    const show = (behavior: ScrollBehavior) =>
      strip.scrollTo({ left: this.selected() * strip.clientWidth, behavior });
    afterRenderEffect(() => show(smoothly()));
    // The strip has no width while another page covers it, and a new one when the phone is turned.
    new ResizeObserver(() => show('instant')).observe(strip);
    merge(fromEvent(strip, 'scroll'), fromEvent(strip, 'touchend'))
      .pipe(
        debounceTime(100),
        filter(() => !this.held),
        takeUntilDestroyed(),
      )
      .subscribe(() => {
        const seen = Math.round(strip.scrollLeft / strip.clientWidth);
        if (strip.clientWidth && seen !== this.selected()) this.selectedChange.emit(seen);
      });
  }

  /** Returns nothing on purpose: a listener that returns false would keep the tap from becoming a click. */
  protected release({ touches }: TouchEvent) {
    this.held = touches.length > 0;
  }

  protected hold(touch: TouchEvent) {
    this.held = true;
    // On a later pane the finger pulls back the pane before. The stack must not take that for going back a page.
    if (this.selected() > 0) touch.stopPropagation();
  }
}
