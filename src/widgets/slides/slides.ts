import {
  Component,
  ElementRef,
  ViewEncapsulation,
  afterRenderEffect,
  inject,
  input,
  output,
} from '@angular/core';
import { smoothly } from '@/kit/motion';

/** Panes side by side, one of them visible. A swipe leads to the next one, and the page can select one. */
@Component({
  selector: 'app-slides',
  template: '<ng-content />',
  styleUrl: './slides.scss',
  encapsulation: ViewEncapsulation.None,
  host: { '(touchstart)': 'hold($event)' },
})
export class Slides {
  readonly selected = input.required<number>();
  readonly selectedChange = output<number>();

  constructor() {
    const strip = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    const show = (behavior: ScrollBehavior) =>
      strip.scrollTo({ left: this.selected() * strip.clientWidth, behavior });
    let pause = 0;
    afterRenderEffect(() => {
      // A pane that was reached by a swipe just before must not replace the one that is selected now.
      clearTimeout(pause);
      show(smoothly());
    });
    // The strip has no width while another page covers it, and a new one when the phone is turned.
    new ResizeObserver(() => show('instant')).observe(strip);
    const selectSeen = () => {
      const place = strip.scrollLeft / strip.clientWidth;
      const seen = Math.round(place);
      // Between two panes the strip still moves, or a finger holds it. The tolerance is for the rounded `clientWidth`.
      if (Math.abs(place - seen) < 0.05 && seen !== this.selected()) this.selectedChange.emit(seen);
    };
    strip.addEventListener('scroll', () => {
      clearTimeout(pause);
      pause = window.setTimeout(selectSeen, 100);
    });
  }

  protected hold(touch: TouchEvent) {
    // On a later pane a swipe leads back to the pane before. The page stack must not take it for going back a page.
    if (this.selected() > 0) touch.stopPropagation();
  }
}
