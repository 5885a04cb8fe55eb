import { Injectable, Injector, inject } from '@angular/core';
import { registerPlugin } from '@capacitor/core';
import { Observable, defer, filter } from 'rxjs';
import { Device } from './device';

interface QrScannerPlugin {
  /** Shows the camera's picture under the web view, to be seen wherever that is transparent, and reads one code. */
  start(): Promise<{ text: string }>;
  /** Ends the reading and gives up the camera. */
  stop(): Promise<void>;
  setLight(light: { on: boolean }): Promise<void>;
  setCamera(camera: { front: boolean }): Promise<void>;
}

const ignore = () => undefined;

/** Reads QR codes with the camera. */
@Injectable({ providedIn: 'root' })
export class QrScanner {
  private readonly device = inject(Device);
  private readonly injector = inject(Injector);
  private readonly plugin = registerPlugin<QrScannerPlugin>('QrScanner');

  /** Gives the text of the next code. The camera stays on until the subscription ends. */
  read(): Observable<string> {
    if (!this.device.isNative) return defer(() => this.askForText()).pipe(filter(Boolean));
    return new Observable((texts) => {
      this.plugin.start().then(
        ({ text }) => texts.next(text),
        (error: unknown) => texts.error(error),
      );
      return () => void this.plugin.stop().catch(ignore);
    });
  }

  setLight(on: boolean) {
    if (this.device.isNative) this.plugin.setLight({ on }).catch(ignore);
  }

  useFrontCamera(front: boolean) {
    if (this.device.isNative) this.plugin.setCamera({ front }).catch(ignore);
  }

  private async askForText() {
    const { openSheet } = await import('./stand-ins/sheet');
    return openSheet(this.injector, { heading: '扫描二维码', question: '二维码的内容', confirm: '确定' });
  }
}
