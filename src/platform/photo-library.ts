import { Injectable, inject } from '@angular/core';
import { Capacitor } from '@capacitor/core';
import { Device } from './device';

/** The phone's photo albums. */
@Injectable({ providedIn: 'root' })
export class PhotoLibrary {
  private readonly device = inject(Device);

  /** Saves the picture at a web address or in a data URL. After a failure it returns the reason, to be shown. */
  async save(url: string): Promise<string | undefined> {
    if (this.device.isNative && !Capacitor.isPluginAvailable('Media')) return '当前不可保存图片到相册';
    const picture = new Image();
    picture.src = url;
    try {
      // Otherwise anything at the address would be saved, such as a web page.
      await picture.decode();
    } catch {
      return '图片未能加载，请稍后重试';
    }
    try {
      await this.keep(url);
    } catch {
      return '保存失败，请检查网络和手机的相册权限';
    }
    return undefined;
  }

  private async keep(url: string) {
    if (!this.device.isNative) return (await import('./stand-ins/download')).download(url, '照片');
    const { Media } = await import('@capacitor-community/media');
    if (this.device.isIos) return Media.savePhoto({ path: url });
    // Android needs an album. Creating it fails from the second picture on, since it exists then.
    const name = '相册';
    await Media.createAlbum({ name }).catch(() => undefined);
    const { path } = await Media.getAlbumsPath();
    return Media.savePhoto({ path: url, albumIdentifier: `${path}/${name}` });
  }
}
