import { AfterViewInit, Component, ElementRef, inject, input, linkedSignal, viewChild } from '@angular/core';
import { smoothly } from '@/kit/motion';
import { ModalRef } from '@/navigation/modal-ref';
import { Icon } from '@/widgets/icon/icon';
import { ZoomPicture } from './zoom-picture';

/** Shows photos over the whole screen, one at a time. */
@Component({
  selector: 'page-photo-gallery-modal',
  imports: [Icon, ZoomPicture],
  templateUrl: './photo-gallery.html',
  styleUrl: './photo-gallery.scss',
})
export class PhotoGalleryModal implements AfterViewInit {
  readonly photos = input.required<readonly { url: string }[]>();
  /** The place in the list of the photo shown first. */
  readonly initialSlide = input.required<number>();
  readonly modal = inject<ModalRef>(ModalRef);
  private readonly strip = viewChild.required<ElementRef<HTMLElement>>('strip');
  protected readonly place = linkedSignal(() => this.initialSlide());

  ngAfterViewInit() {
    const strip = this.strip().nativeElement;
    // The strip has no width until the modal opens, and another one when the phone is turned.
    new ResizeObserver(() => (strip.scrollLeft = this.place() * strip.clientWidth)).observe(strip);
  }

  protected follow() {
    const { scrollLeft, clientWidth } = this.strip().nativeElement;
    this.place.set(Math.round(scrollLeft / clientWidth));
  }

  protected turn(by: 1 | -1) {
    const strip = this.strip().nativeElement;
    strip.scrollBy({ left: by * strip.clientWidth, behavior: smoothly() });
  }
}
