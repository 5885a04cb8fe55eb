import { Component, input } from '@angular/core';
import { defineCustomElement } from '@ionic/core/components/ion-content.js';

/** A page's content while what belongs there is still being made, with a picture for it. */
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
