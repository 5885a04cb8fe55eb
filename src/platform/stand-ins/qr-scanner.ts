import { Injector } from '@angular/core';
import type { QrScannerPlugin } from '../qr-scanner';
import { openSheet } from './sheet';

/** Shows a grey ground for the camera's picture, and asks for the text that a code would hold. */
export function scannerFor(injector: Injector): QrScannerPlugin {
  const { style } = document.documentElement;
  return {
    async start() {
      style.background = 'linear-gradient(160deg, #5b6470, #22262b)';
      const question = { heading: '扫描二维码', question: '二维码的内容', confirm: '确定' };
      return { text: await openSheet(injector, question) };
    },
    async stop() {
      style.background = '';
    },
    async setLight() {
      // There is none.
    },
    async setCamera() {
      // There is none.
    },
  };
}
