import { Injectable, inject } from '@angular/core';
import { Advertisement } from '@/platform/advertisement';
import { MapScript } from '@/platform/map-script';
import { DataDictService } from './data-dict-service';

/** What every start does; on a new phone it runs once the agreements are accepted. */
@Injectable({ providedIn: 'root' })
export class StartUp {
  private readonly advertisement = inject(Advertisement);
  private readonly mapScript = inject(MapScript);
  private readonly dictionary = inject(DataDictService);

  run() {
    this.advertisement.start();
    void this.mapScript.load();
    this.dictionary.load();
  }
}
