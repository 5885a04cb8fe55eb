import { Component, output, signal } from '@angular/core';
import { Place, onScreen } from './invitation';

/** Stands half beyond the right edge of the page, where it covers nothing. It can be dragged anywhere else. */
@Component({
  selector: 'app-invitation-button',
  template: `
    <button
      aria-label="邀请有礼"
      [class.aside]="!place()"
      [style.left.px]="place()?.left"
      [style.top.px]="place()?.top"
      (pointerdown)="hold($event)"
      (pointermove)="drag($event)"
      (pointerup)="held = undefined"
      (pointercancel)="held = undefined"
      (click)="tap()"
    >
      <img src="assets/coupons/cashCoupon.svg" alt="" draggable="false" />
    </button>
  `,
  styles: `
    button {
      position: absolute;
      z-index: 5;
      top: 50vh;
      right: 0;
      width: 100px;
      height: 100px;
      touch-action: none;
    }

    .aside {
      transform: translateX(calc(100% - var(--touch)));
    }
  `,
})
export class InvitationButton {
  readonly invite = output();
  protected readonly place = signal<Place | undefined>(undefined);
  /** Where the button and the finger were when the finger came down. */
  protected held?: Place & { x: number; y: number };
  private dragged = false;

  protected hold({ currentTarget, pointerId, pageX, pageY }: PointerEvent) {
    const button = currentTarget as HTMLElement;
    button.setPointerCapture(pointerId);
    this.held = { left: button.offsetLeft, top: button.offsetTop, x: pageX, y: pageY };
    this.dragged = false;
  }

  protected drag({ pageX, pageY }: PointerEvent) {
    if (!this.held) return;
    const { left, top, x, y } = this.held;
    // A finger is never quite still.
    this.dragged ||= Math.hypot(pageX - x, pageY - y) > 8;
    const { clientWidth, clientHeight } = document.body;
    if (this.dragged)
      this.place.set(onScreen({ left: left + pageX - x, top: top + pageY - y }, clientWidth, clientHeight));
  }

  /** Letting go of a dragged button is no tap. */
  protected tap() {
    if (!this.dragged) this.invite.emit();
  }
}
