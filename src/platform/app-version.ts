/*
 * Tells which version of the app is installed: the settings file's in a browser, the shell's own
 * on a phone.
 */
import { Injectable, inject } from '@angular/core';
import { Observable, defer, map, of } from 'rxjs';
import settings from '@/settings.json';
import { Device } from './device';

@Injectable({ providedIn: 'root' })
export class AppVersion {
  private readonly device = inject(Device);

  /** The installed version, such as "1.2.3". */
  get(): Observable<string> {
    if (!this.device.isNative) return of(settings.version);
    // `defer` asks the plugin only on subscription, and again for each subscriber.
    return defer(async () => (await import('@capacitor/app')).App.getInfo()).pipe(
      map(({ version }) => version),
    );
  }
}
