import { Injectable, inject } from '@angular/core';
import { firstValueFrom, from, timeout } from 'rxjs';
import settings from '@/settings.json';
import { MapScript } from './map-script';

@Injectable({ providedIn: 'root' })
export class PhoneLocation {
  private readonly mapScript = inject(MapScript);
  /** Runs only once: people wait for a map service that does not answer only the first time. */
  private readonly patience = new Promise<undefined>((end) => setTimeout(end, 8000));

  /** The name of the city that the phone is in, or nothing when that cannot be found out in a few seconds. */
  async city() {
    if (!settings.mapScript) return undefined;
    return firstValueFrom(from(this.findCity()).pipe(timeout(8000))).catch(() => undefined);
  }

  private async findCity() {
    const maps = await Promise.race([this.mapScript.load(), this.patience]);
    if (!maps) return undefined;
    const { Geolocation } = await import('@capacitor/geolocation');
    // Nobody leaves a city in ten minutes, and a new position takes the phone seconds.
    const { coords } = await Geolocation.getCurrentPosition({ maximumAge: 600_000 });
    return new Promise<string | undefined>((found) =>
      maps.plugin('AMap.Geocoder', () =>
        new maps.Geocoder().getAddress([coords.longitude, coords.latitude], (_, { regeocode }) =>
          found(regeocode && (regeocode.addressComponent.city || regeocode.addressComponent.province)),
        ),
      ),
    );
  }
}
