import { Injectable, inject } from '@angular/core';
import { Observable, filter, fromEvent, map } from 'rxjs';
import { Device } from './device';

@Injectable({ providedIn: 'root' })
export class Keyboard {
  private readonly device = inject(Device);

  /** Emits the keyboard's height in pixels when it opens. */
  readonly shown: Observable<number> = this.device.isNative ? this.pluginEvents() : this.viewportEvents();

  /** Scrolls to the field that was tapped, since an iPhone opens its keyboard over it. */
  keepFieldInSight() {
    window.addEventListener('resize', () => {
      const field = document.activeElement;
      if (field?.matches('input, textarea')) field.scrollIntoView({ block: 'center' });
    });
  }

  private pluginEvents() {
    return new Observable<number>((heights) => {
      const listener = import('@capacitor/keyboard').then(({ Keyboard }) =>
        Keyboard.addListener('keyboardDidShow', ({ keyboardHeight }) => heights.next(keyboardHeight)),
      );
      return () => void listener.then((handle) => handle.remove());
    });
  }

  /** A phone's browser makes the visible part of the page smaller by the height of the keyboard. */
  private viewportEvents() {
    return fromEvent(window.visualViewport ?? window, 'resize').pipe(
      map(() => window.innerHeight - (window.visualViewport?.height ?? window.innerHeight)),
      filter((covered) => covered > 100),
    );
  }
}
