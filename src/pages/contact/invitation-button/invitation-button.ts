import { Component, output, signal } from '@angular/core';
import { Place, onScreen } from './invitation';

/** Floats over the page and can be dragged out of the way. */
@Component({
  selector: 'app-invitation-button',
  template: `
    <button
      aria-label="邀请有礼"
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
  `,
})
export class InvitationButton {
  readonly invite = output();
  protected readonly place = signal<Place | undefined>(undefined);
  /** Where the button lies beside the finger. */
  protected held?: Place;
  private dragged = false;

  protected hold({ currentTarget, pointerId, pageX, pageY }: PointerEvent) {
    const button = currentTarget as HTMLElement;
    button.setPointerCapture(pointerId);
    this.held = { left: button.offsetLeft - pageX, top: button.offsetTop - pageY };
    this.dragged = false;
  }

  protected drag({ pageX, pageY }: PointerEvent) {
    if (!this.held) return;
    const { clientWidth, clientHeight } = document.body;
    const wanted = { left: this.held.left + pageX, top: this.held.top + pageY };
    this.place.set(onScreen(wanted, clientWidth, clientHeight));
    this.dragged = true;
  }

  /** Letting go of a dragged button is no tap. */
  protected tap() {
    if (!this.dragged) this.invite.emit();
  }
}
