import { DOCUMENT, Injectable, inject } from '@angular/core';
import settings from '@/settings.json';

type Point = [longitude: number, latitude: number];

/** A map in an element of the page. */
interface ShownMap {
  destroy(): void;
}

/** What the app uses of the map service. */
export interface MapService {
  Map: new (
    area: HTMLElement,
    options: {
      viewMode: '2D';
      center: Point;
      zoom: number;
      rotateEnable: boolean;
      showBuildingBlock: boolean;
    },
  ) => ShownMap;
  Marker: new (options: { map: ShownMap; position: Point; content: HTMLElement }) => object;
  plugin(name: string, ready: () => void): void;
  /** Names places. A city that is a province of its own has its name there. */
  Geocoder: new () => {
    getAddress(
      place: Point,
      done: (
        status: string,
        result: { regeocode?: { addressComponent: { city: string; province: string } } },
      ) => void,
    ): void;
  };
}

declare global {
  interface Window {
    AMap?: MapService;
    onBMapCallback?: () => void;
  }
}

/** The map service's script, which the map pages wait for. An installation without an address for it has no maps. */
@Injectable({ providedIn: 'root' })
export class MapScript {
  private readonly document = inject(DOCUMENT);
  private loading?: Promise<MapService | undefined>;

  /** Returns the map service's object, or nothing when there is none or its script could not be loaded. */
  load() {
    return (this.loading ??= new Promise((loaded) => {
      if (window.AMap || !settings.mapScript) return loaded(window.AMap);
      window.onBMapCallback = () => loaded(window.AMap);
      const script = this.document.createElement('script');
      const query = new URLSearchParams({
        v: '1.4.15',
        key: settings.mapKey,
        s: '1',
        callback: 'onBMapCallback',
      });
      script.src = `${settings.mapScript}maps?${query}`;
      script.onerror = () => {
        // The next map tries again.
        this.loading = undefined;
        loaded(undefined);
      };
      this.document.body.append(script);
    }));
  }
}
