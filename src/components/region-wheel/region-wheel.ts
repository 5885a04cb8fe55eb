import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { ModalRef } from '@/navigation/modal-ref';
import { Wheel } from '@/widgets/wheel/wheel';
import { turnRegions } from './regions';

/** The wheel on which a province, a city and a district are chosen. Returns their codes, joined by "-". */
@Component({
  selector: 'page-region-wheel',
  imports: [Wheel],
  template: `
    <app-wheel
      class="names"
      [columns]="wheel().columns"
      [chosen]="wheel().chosen"
      (turned)="turned.set($event.join('-'))"
      (cancelled)="modal.close()"
      (done)="modal.close(wheel().chosen.join('-'))"
    />
  `,
})
export class RegionWheel {
  readonly value = input('');
  readonly modal = inject<ModalRef<string>>(ModalRef);
  protected readonly turned = linkedSignal(() => this.value());
  protected readonly wheel = computed(() => turnRegions(this.turned()));
}
