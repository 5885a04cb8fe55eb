/*
 * Draws a map with one marker into its own element once the map script has loaded. Until then, and
 * where coordinates or a map service are missing, the drawn background stays visible.
 */
import { Component, DestroyRef, ElementRef, OnInit, inject, input } from '@angular/core';
import { MapScript, MapService } from '@/platform/map-script';
import { bd_decrypt } from '../../coordinates';
import { ParkRecord } from '../../parks.service';

const marker = 'assets/park/marker.svg';

/** A map around a park, or a drawn picture where no map service is available. */
@Component({
  selector: 'app-park-map',
  template: '',
  styles: `
    :host {
      display: block;
      height: 200px;
      background: url('/assets/park/map.svg') center / cover;
    }
  `,
})
export class ParkMap implements OnInit {
  readonly park = input.required<ParkRecord>();
  private readonly area = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly script = inject(MapScript);
  private readonly destroyed = inject(DestroyRef);

  /**
   * A required input cannot be read in the constructor, hence this hook. It runs once, so a later
   * change of `park` does not move the map.
   */
  ngOnInit() {
    const { longitude, latitude } = this.park();
    if (longitude && latitude)
      void this.script.load().then((maps) => maps && this.draw(maps, bd_decrypt(longitude, latitude)));
  }

  private draw(maps: MapService, { lng, lat }: { lng: number; lat: number }) {
    // The script may arrive after the user has left, when there is no element left to draw into
    // and the clean-up below would come too late.
    if (this.destroyed.destroyed) return;
    // The map takes longitude before latitude, in the centre as in the marker.
    const map = new maps.Map(this.area, {
      viewMode: '2D',
      center: [lng, lat],
      zoom: 18,
      rotateEnable: true,
      showBuildingBlock: true,
    });
    const content = Object.assign(new Image(), { src: marker, height: 30 });
    new maps.Marker({ map, position: [lng, lat], content });
    this.destroyed.onDestroy(() => map.destroy());
  }
}
