/*
 * Checks that the camera and the see-through page last as long as a subscription to `read`. A fake
 * camera records whether it is on, and each test decides what its `start` answers.
 */
import { TestBed } from '@angular/core/testing';
import { registerPlugin } from '@capacitor/core';
import { QrScanner, QrScannerPlugin } from './qr-scanner';

describe('QrScanner', () => {
  let start: QrScannerPlugin['start'];
  let isOn = false;
  const camera: QrScannerPlugin = {
    start: () => {
      isOn = true;
      return start();
    },
    stop: async () => void (isOn = false),
    setLight: () => Promise.reject(new Error('no light')),
    setCamera: () => Promise.reject(new Error('one camera')),
  };
  // Must come before the first injection of `QrScanner`: Capacitor keeps the first registration of
  // a name, so the service gets this camera.
  registerPlugin('QrScanner', { web: camera });

  const isSeenThrough = () => document.documentElement.classList.contains('cameraView');

  it('shows the camera through the app until the reader is done with the code', async () => {
    start = async () => ({ text: 'https://example.com' });
    const texts: string[] = [];
    const reading = TestBed.inject(QrScanner)
      .read()
      .subscribe((text) => texts.push(text));
    await vi.waitFor(() => expect(texts).toEqual(['https://example.com']));
    // A code that was read does not end the stream, so everything stays on until the reader
    // unsubscribes.
    expect([isOn, isSeenThrough()]).toEqual([true, true]);
    reading.unsubscribe();
    await vi.waitFor(() => expect([isOn, isSeenThrough()]).toEqual([false, false]));
  });

  it.each([
    ['the camera is refused', () => Promise.reject(new Error('not authorised')), 'not authorised'],
    ['nothing is read', () => Promise.resolve({}), 'complete'],
  ])('hides the camera again when %s', async (_, answer, end) => {
    start = answer;
    const ends: string[] = [];
    TestBed.inject(QrScanner)
      .read()
      .subscribe({
        error: (error: Error) => ends.push(error.message),
        complete: () => ends.push('complete'),
      });
    // An answer without text completes the stream, and a refusal fails it. Either way the teardown
    // runs with no call to `unsubscribe`.
    await vi.waitFor(() => expect(ends).toEqual([end]));
    await vi.waitFor(() => expect([isOn, isSeenThrough()]).toEqual([false, false]));
  });
});
