import { DOCUMENT, Injectable, Injector, inject } from '@angular/core';
import { Capacitor, registerPlugin } from '@capacitor/core';
import { Observable } from 'rxjs';
import { Device } from './device';

export interface QrScannerPlugin {
  /** Shows the camera's picture under the web view, visible wherever that is transparent, and reads one code. */
  start(): Promise<{ text?: string }>;
  /** Stops reading and switches the camera off. */
  stop(): Promise<void>;
  setLight(light: { on: boolean }): Promise<void>;
  setCamera(camera: { front: boolean }): Promise<void>;
}

const ignore = () => undefined;
const phone = async () => (await import('./phone-scanner')).phoneScanner;

/** Reads QR codes with the camera. */
@Injectable({ providedIn: 'root' })
export class QrScanner {
  private readonly injector = inject(Injector);
  private readonly root = inject(DOCUMENT).documentElement;
  private readonly plugin = registerPlugin<QrScannerPlugin>('QrScanner', {
    android: phone,
    ios: phone,
    web: async () => (await import('./stand-ins/qr-scanner')).scannerFor(this.injector),
  });

  /** Whether this shell can read codes at all. */
  readonly isAvailable = !inject(Device).isNative || Capacitor.isPluginAvailable('BarcodeScanner');

  /**
   * Emits the text of the next code. Until the subscription ends, the camera stays on and the page on top is
   * transparent. So a page subscribes in `ionViewDidEnter` and unsubscribes in `ionViewWillLeave`.
   */
  read(): Observable<string> {
    return new Observable((texts) => {
      this.root.classList.add('cameraView');
      this.plugin.start().then(
        ({ text }) => (text ? texts.next(text) : texts.complete()),
        (error: unknown) => texts.error(error),
      );
      return () => {
        this.root.classList.remove('cameraView');
        this.plugin.stop().catch(ignore);
      };
    });
  }

  setLight(on: boolean) {
    this.plugin.setLight({ on }).catch(ignore);
  }

  useFrontCamera(front: boolean) {
    this.plugin.setCamera({ front }).catch(ignore);
  }
}
