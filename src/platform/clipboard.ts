/*
 * Puts plain text on the clipboard through Capacitor's plugin, which is loaded on demand.
 */
import { Injectable } from '@angular/core';

@Injectable({ providedIn: 'root' })
export class Clipboard {
  async write(text: string) {
    const { Clipboard } = await import('@capacitor/clipboard');
    await Clipboard.write({ string: text });
  }
}
