/*
 * Lays out a page around a record that the caller already holds, and starts no loading itself.
 * Whether there is a record decides both halves: with one, the header has the menu and the content
 * shows the rows and whatever stands between the tags; without one, the menu is left out and a
 * notice takes the content's place.
 */
import { Component, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { LabelRow, LabelRows } from '../label-rows/label-rows';
import { NoSubject } from '../load-failed/no-subject';
import { MenuItem, MoreMenu } from '../more-menu/more-menu';
import { PageHeader } from '../page-header/page-header';

/** A page that shows a record as its list has loaded it, with a menu of actions. */
@Component({
  selector: 'app-record-view',
  imports: [IonContent, LabelRows, MoreMenu, NoSubject, PageHeader],
  template: `
    <ion-header pageTitle="查看">
      @if (record()) {
        <app-more-menu [items]="actions()" />
      }
    </ion-header>
    <ion-content>
      @if (record(); as record) {
        <app-label-rows class="card" [rows]="rows()" [record]="record" />
        <ng-content />
      } @else {
        <app-no-subject />
      }
    </ion-content>
  `,
  host: { style: 'display: contents' },
})
export class RecordView<Item extends object> {
  /**
   * Must be bound, but may be undefined, which selects the notice.
   */
  readonly record = input.required<Item | undefined>();
  readonly rows = input.required<readonly LabelRow<Item>[]>();
  readonly actions = input.required<readonly MenuItem[]>();
}
