/*
 * Draws the text into a data URL, which an `img` shows.
 */
import { Component, computed, input } from '@angular/core';
import { correction, generate } from 'lean-qr';

/** A text as a QR code. */
@Component({
  selector: 'app-qr-code',
  template: `<img [src]="picture()" alt="二维码" width="125" height="125" />`,
  styles: `
    img {
      display: block;
    }
  `,
})
export class QrCode {
  readonly text = input.required<string>();
  /**
   * Redrawn when `text` changes. At scale 8 even the smallest code, 21 modules wide, has 168
   * pixels, so the image is shrunk to 125, not blown up.
   */
  protected readonly picture = computed(() =>
    generate(this.text(), { maxCorrectionLevel: correction.L }).toDataURL({
      on: [0, 0, 0],
      off: [255, 255, 255],
      scale: 8,
    }),
  );
}
