import { Injectable, inject } from '@angular/core';
import { Device } from './device';

@Injectable({ providedIn: 'root' })
export class TextZoom {
  private readonly device = inject(Device);

  /** Keeps the app's text at its own size, whatever size the phone's settings ask for. */
  fix() {
    if (this.device.isNative)
      void import('@capacitor/text-zoom').then(({ TextZoom }) => TextZoom.set({ value: 1 }));
  }
}
