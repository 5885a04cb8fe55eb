/*
 * Lets a person pick one of the open cities in a modal. The groups are computed once in the cities
 * module; the input code marks the present city as pressed, and a tap closes the modal with the
 * chosen city as its result.
 */
import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalRef } from '@/navigation/modal-ref';
import { openCities } from './cities';

/** The cities whose parks can be searched, by their initials. */
@Component({
  selector: 'page-choose-city',
  imports: [IonContent],
  template: `
    <ion-content>
      <h1>选择城市</h1>
      @for (group of openCities; track group.letter) {
        <section>
          <h2>{{ group.letter }}</h2>
          @for (city of group.cities; track city.cityCode) {
            <button
              class="chip"
              [attr.aria-pressed]="city.cityCode === cityCode()"
              (click)="modal.close(city)"
            >
              {{ city.cityName }}
            </button>
          }
        </section>
      }
    </ion-content>
  `,
  styleUrl: './choose-city.scss',
})
export class ChooseCityPage {
  /** The present city. */
  readonly cityCode = input<string>();
  readonly cityName = input<string>();
  /**
   * The result has the shape of the cities in the list, so the tapped one is passed back as it is.
   * The home page also allows for a modal that closes without a result.
   */
  readonly modal = inject<ModalRef<{ cityCode: string; cityName: string }>>(ModalRef);
  protected readonly openCities = openCities;
}
