import { Injectable, inject } from '@angular/core';
import { Device } from './device';

const jpeg = (base64: unknown) => `data:image/jpeg;base64,${base64}`;

/** The plugin fails when the person goes back without a picture. */
const noneIfCancelled = (failure: unknown) => {
  if (/cancel/i.test(String(failure))) return [];
  throw failure;
};

/** Gets pictures as data URLs: new ones from the camera, or stored ones from the album. */
@Injectable({ providedIn: 'root' })
export class Camera {
  private readonly device = inject(Device);

  /** Returns the picture taken, or none. On an iPhone the person may crop it first, unless `edit` is false. */
  async takePicture({ edit = true } = {}): Promise<string[]> {
    if (!this.device.isNative)
      return (await import('./stand-ins/pictures')).choosePictures({ fromCamera: true, quality: 0.5 });
    const { Camera, CameraResultType, CameraSource } = await import('@capacitor/camera');
    return Camera.getPhoto({
      quality: 50,
      // An editor on Android may give nothing back, and the picture would be lost.
      allowEditing: edit && this.device.isIos,
      correctOrientation: true,
      resultType: CameraResultType.Base64,
      source: CameraSource.Camera,
    }).then(({ base64String }) => [jpeg(base64String)], noneIfCancelled);
  }

  /** Returns the chosen pictures in their order, each at most 800 pixels wide and high. */
  async choosePictures({ limit = 5 } = {}): Promise<string[]> {
    if (!this.device.isNative)
      return (await import('./stand-ins/pictures')).choosePictures({ limit, quality: 0.8, size: 800 });
    const [{ Camera }, { Filesystem }] = await Promise.all([
      import('@capacitor/camera'),
      import('@capacitor/filesystem'),
    ]);
    return Camera.pickImages({ limit, quality: 80, width: 800, height: 800 }).then(
      ({ photos }) =>
        // The album of an older Android ignores the limit.
        Promise.all(
          photos
            .slice(0, limit)
            .map(async ({ path = '' }) => jpeg((await Filesystem.readFile({ path })).data)),
        ),
      noneIfCancelled,
    );
  }
}
