/*
 * Fits a picture into its host and enlarges it by changing its width through two CSS variables,
 * `--shape` and `--zoom`. Double taps, pinches and leaving the view all end in one method, which
 * keeps the zoom in range and scrolls the host to match.
 */
import { Component, ElementRef, effect, inject, input, viewChild } from '@angular/core';
import { FileAddressPipe } from '@/pipes/file-address';

/** A picture as large as there is room for. Two fingers or a double tap enlarge it; then it can be scrolled. */
@Component({
  selector: 'app-zoom-picture',
  imports: [FileAddressPipe],
  template: ` <img #picture [src]="url() | fileAddress" alt="照片" (load)="fit()" /> `,
  styles: `
    :host {
      display: grid;
      overflow: auto;
      container-type: size;
      scrollbar-width: none;
      touch-action: pan-x pan-y;
    }

    /* For iPhones before iOS 18.2. */
    :host::-webkit-scrollbar {
      display: none;
    }

    img {
      width: calc(min(100cqw, 100cqh * var(--shape, 1)) * var(--zoom, 1));
      max-width: none;
      margin: auto;
      color: transparent;
    }
  `,
  host: {
    '(click)': 'tap($event)',
    '(touchmove)': 'pinch($event)',
    '(touchend)': 'pinched = undefined',
  },
})
export class ZoomPicture {
  readonly url = input.required<string>();
  /** Whether this picture is in view. Out of view it returns to its first size. */
  readonly shown = input.required<boolean>();
  private readonly frame = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly picture = viewChild.required<ElementRef<HTMLImageElement>>('picture');
  /**
   * Where the running pinch began. Each move is measured against this start, not against the
   * previous move; lifting a finger clears it.
   */
  protected pinched?: { distance: number; zoom: number };
  private zoom = 1;
  /**
   * Minus infinity makes the next tap a first one, as no time lies within 300 ms of it.
   */
  private tapped = -Infinity;

  constructor() {
    effect(() => {
      if (!this.shown()) this.zoomTo(1, 0, 0);
    });
  }

  protected fit() {
    const { naturalWidth, naturalHeight, style } = this.picture().nativeElement;
    // Width over height: a picture of 4000 by 3000 gives 1.33, so in a host of 400 by 800 it is
    // min(400, 1066) = 400 wide.
    style.setProperty('--shape', String(naturalWidth / naturalHeight));
  }

  protected tap({ clientX, clientY, timeStamp }: MouseEvent) {
    const isSecond = timeStamp - this.tapped < 300;
    // After a double tap the time is cleared, so a quick third tap starts a new pair instead of
    // zooming again.
    this.tapped = isSecond ? -Infinity : timeStamp;
    if (isSecond) this.zoomTo(this.zoom > 1 ? 1 : 2.5, clientX, clientY);
  }

  protected pinch(event: TouchEvent) {
    const [one, two] = [event.touches[0], event.touches[1]];
    if (!one || !two) return;
    // Keeps the browser from handling the two-finger move itself. Once scrolling has begun the
    // event can no longer be cancelled.
    if (event.cancelable) event.preventDefault();
    const distance = Math.hypot(one.clientX - two.clientX, one.clientY - two.clientY);
    this.pinched ??= { distance, zoom: this.zoom };
    // Fingers that started 100 pixels apart at zoom 1 and are now 250 apart ask for zoom 2.5.
    this.zoomTo(
      (this.pinched.zoom * distance) / this.pinched.distance,
      (one.clientX + two.clientX) / 2,
      (one.clientY + two.clientY) / 2,
    );
  }

  /** Zooms around a point of the screen: the spot of the picture at that point stays there. */
  private zoomTo(zoom: number, x: number, y: number) {
    const picture = this.picture().nativeElement;
    const before = picture.getBoundingClientRect();
    this.zoom = Math.min(Math.max(zoom, 1), 4);
    picture.style.setProperty('--zoom', String(this.zoom));
    // Measuring again makes the browser apply the new width first. Growth comes from the two
    // measured widths, so it is also right when the zoom was limited to 1 or 4.
    const after = picture.getBoundingClientRect();
    const growth = after.width / before.width;
    // With the left edge at 0 and growth 2, the spot at x = 100 moves to 200, so the host scrolls
    // by 100 to bring it back.
    this.frame.scrollBy(
      after.left + (x - before.left) * growth - x,
      after.top + (y - before.top) * growth - y,
    );
  }
}
