/*
 * Implements the scanner's contract with ML Kit: `start` settles with the first code reported, and
 * `stop` ends both the listening and the scan.
 */
import { BarcodeFormat, BarcodeScanner, LensFacing } from '@capacitor-mlkit/barcode-scanning';
import type { QrScannerPlugin } from './qr-scanner';

const look = (lensFacing: LensFacing) =>
  BarcodeScanner.startScan({ formats: [BarcodeFormat.QrCode], lensFacing });

/** Reads with the phone's camera, whose picture lies under the web view. */
export const phoneScanner: QrScannerPlugin = {
  start: () =>
    new Promise((read, fail) => {
      // The listener is in place before the scan starts, so no early code is missed. Later events
      // change nothing, since a promise settles only once.
      BarcodeScanner.addListener('barcodesScanned', ({ barcodes }) => read({ text: barcodes[0]?.rawValue }))
        .then(() => look(LensFacing.Back))
        .catch(fail);
    }),
  async stop() {
    await BarcodeScanner.removeAllListeners();
    await BarcodeScanner.stopScan();
  },
  setLight: ({ on }) => (on ? BarcodeScanner.enableTorch() : BarcodeScanner.disableTorch()),
  setCamera: ({ front }) => look(front ? LensFacing.Front : LensFacing.Back),
};
