/*
 * Puts small widgets on one page and collects what they emit in a single signal. The search field,
 * the crumbs and the removable row each write to `told`, so the output shows the latest event
 * only. The row wraps a button, which lets a tap on it ("opened") be told from a push aside
 * ("removed").
 */
import { Component, signal } from '@angular/core';
import { FormControl } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { AgreementTick } from '@/widgets/agreement-tick/agreement-tick';
import { Cover } from '@/widgets/cover/cover';
import { Crumbs } from '@/widgets/crumbs/crumbs';
import { PageHeader } from '@/widgets/page-header/page-header';
import { RemovableRow } from '@/widgets/removable-row/removable-row';
import { SearchField } from '@/widgets/search-field/search-field';
import { ServerHtml } from '@/widgets/server-html/server-html';

/** Small parts that many pages share, and what they emit. */
@Component({
  selector: 'page-parts',
  imports: [AgreementTick, Cover, Crumbs, IonContent, PageHeader, RemovableRow, SearchField, ServerHtml],
  template: `
    <ion-header pageTitle="Parts" />
    <ion-content>
      <section class="card">
        <app-search-field placeholder="输入车牌号" (searched)="told.set($event)" />
      </section>
      <app-crumbs [steps]="['全部', '办公耗材', '纸张']" (back)="told.set('step ' + $event)" />
      <app-removable-row (remove)="told.set('removed')">
        <button class="card" (click)="told.set('opened')">Push this aside to remove it.</button>
      </app-removable-row>
      <section class="card">
        <img [cover]="null" width="96" height="72" />
        <div [serverHtml]="notice"></div>
      </section>
      <section class="card"><app-agreement-tick [control]="agreed" /></section>
      <output class="card">{{ told() }}</output>
    </ion-content>
  `,
})
export class PartsExhibit {
  protected readonly told = signal('');
  /**
   * With `nonNullable`, a reset gives false rather than null, so the value stays a boolean.
   */
  protected readonly agreed = new FormControl(false, { nonNullable: true });
  /**
   * Holds a heading, a link and a script element in one string, so that the page shows what
   * `serverHtml` makes of each.
   */
  protected readonly notice =
    '<h3>停电通知</h3><p>详见<a href="https://example.com">公告</a>。</p><script>alert()</script>';
}
