import { Injectable, inject } from '@angular/core';
import { registerPlugin } from '@capacitor/core';
import { Device } from './device';

interface PhotoLibraryPlugin {
  requestAuthorization(): Promise<{ granted: boolean }>;
  saveImage(picture: { url: string; album: string }): Promise<void>;
}

/** The phone's photo albums. A shell without the plugin lets the app save nothing. */
@Injectable({ providedIn: 'root' })
export class PhotoLibrary {
  private readonly device = inject(Device);
  private readonly plugin = registerPlugin<PhotoLibraryPlugin>('PhotoLibrary');

  /** Whether the person lets the app save pictures. */
  async requestPermission() {
    if (!this.device.isNative) return true;
    return this.plugin.requestAuthorization().then(
      ({ granted }) => granted,
      () => false,
    );
  }

  /** Saves the picture at a web address or in a data URL. */
  async save(url: string, album = '相册') {
    if (this.device.isNative) await this.plugin.saveImage({ url, album });
    else await (await import('./stand-ins/download')).download(url, '照片');
  }
}
