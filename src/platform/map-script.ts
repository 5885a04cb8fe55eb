import { DOCUMENT, Injectable, inject } from '@angular/core';
import settings from '@/settings.json';

declare global {
  interface Window {
    AMap?: unknown;
    onBMapCallback?: () => void;
  }
}

/** The map service's script, which the map pages wait for. An installation without an address for it has no maps. */
@Injectable({ providedIn: 'root' })
export class MapScript {
  private readonly document = inject(DOCUMENT);
  private loading?: Promise<unknown>;

  /** Resolves with the map service's object; never, when the script cannot be loaded. */
  load() {
    return (this.loading ??= new Promise((loaded) => {
      if (window.AMap) return loaded(window.AMap);
      window.onBMapCallback = () => loaded(window.AMap);
      if (!settings.mapScript) return;
      const script = this.document.createElement('script');
      const query = new URLSearchParams({
        v: '1.4.15',
        key: settings.mapKey,
        s: '1',
        callback: 'onBMapCallback',
      });
      script.src = `${settings.mapScript}maps?${query}`;
      this.document.body.append(script);
    }));
  }
}
