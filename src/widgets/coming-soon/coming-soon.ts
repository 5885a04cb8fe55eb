import { Component, input } from '@angular/core';
import { defineCustomElement } from '@ionic/core/components/ion-content.js';

/** The content of a page whose feature is not ready yet, with a picture. */
@Component({
  selector: 'ion-content[comingSoon]',
  template: ` <div class="empty-state"><img [src]="comingSoon()" alt="" />该功能即将发布,敬请期待!</div> `,
})
export class ComingSoon {
  readonly comingSoon = input.required<string>();

  constructor() {
    defineCustomElement();
  }
}
