import { Injectable, inject } from '@angular/core';
import { SysConfigs } from '@/kit/sys-configs';
import { Device } from './device';

/** Files that are worth keeping on the phone, such as the attachments of a notice. */
@Injectable({ providedIn: 'root' })
export class Files {
  private readonly device = inject(Device);
  private readonly sysConfigs = inject(SysConfigs);

  /** Downloads a file under its plain name and opens it in an app for its type. */
  async open(address: string, originalName: string) {
    const name = originalName.replace(/^.*[\\/]/, '');
    const url = this.sysConfigs.fileAddress(address);
    if (!this.device.isNative) return (await import('./stand-ins/download')).download(url, name);
    const [{ Directory, Filesystem }, { FileTransfer }, { FileViewer }] = await Promise.all([
      import('@capacitor/filesystem'),
      import('@capacitor/file-transfer'),
      import('@capacitor/file-viewer'),
    ]);
    const { uri } = await Filesystem.getUri({ directory: Directory.Data, path: name });
    const { path = uri } = await FileTransfer.downloadFile({ url, path: uri });
    await FileViewer.openDocumentFromLocalPath({ path });
  }
}
