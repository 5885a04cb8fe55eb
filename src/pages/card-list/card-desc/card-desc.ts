import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { PageHeader } from '@/widgets/page-header/page-header';

/** The rules of the scheme by which founders get help with their rent. */
@Component({
  selector: 'page-card-desc',
  imports: [IonContent, PageHeader],
  templateUrl: './card-desc.html',
  styles: `
    li {
      margin: var(--gap-small) 0 0 1.6em;
      color: var(--text-soft);
      line-height: 1.7;
      list-style: decimal;
    }
  `,
})
export class CardDesc {}
