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
import { debounceTime, fromEvent } from 'rxjs';
import { smoothly } from '@/kit/motion';

/** Panes side by side, one of them seen. A finger pushes on to the next, and the page can select one. */
@Component({
  selector: 'app-slides',
  template: '<ng-content />',
  styleUrl: './slides.scss',
  encapsulation: ViewEncapsulation.None,
})
export class Slides {
  readonly selected = input.required<number>();
  readonly selectedChange = output<number>();

  constructor() {
    const strip = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    const show = (behavior: ScrollBehavior) =>
      strip.scrollTo({ left: this.selected() * strip.clientWidth, behavior });
    afterRenderEffect(() => show(smoothly()));
    // The strip has no width while another page covers it, and a new one when the phone is turned.
    new ResizeObserver(() => show('instant')).observe(strip);
    fromEvent(strip, 'scroll')
      .pipe(debounceTime(100), takeUntilDestroyed())
      .subscribe(() => {
        const seen = Math.round(strip.scrollLeft / strip.clientWidth);
        if (strip.clientWidth && seen !== this.selected()) this.selectedChange.emit(seen);
      });
  }
}
