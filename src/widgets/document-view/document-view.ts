/*
 * Lays out a whole page around one loaded record. While the record has no value, only the title
 * bar, the menu and the part for a failed load are in place; once it has one, its own rows, the
 * content from the page, and its numbered lines with their sums appear. `rows` describes the
 * record itself, `lines` the entries of its `itemList`. Nothing here changes the record; what can
 * be done with it comes in through the actions.
 */
import { Component, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { Loaded } from '@/kit/loaded';
import { LinesLook, sumsOf } from '../document-lines/lines-look';
import { LabelRow, LabelRows } from '../label-rows/label-rows';
import { LoadFailed } from '../load-failed/load-failed';
import { MenuItem, MoreMenu } from '../more-menu/more-menu';
import { NumberedCards } from '../numbered-cards/numbered-cards';
import { PageHeader } from '../page-header/page-header';

/**
 * A page that shows a document: its header, its lines, and a menu of actions. The content between the tags comes before
 * the lines.
 */
@Component({
  selector: 'app-document-view',
  imports: [IonContent, LabelRows, LoadFailed, MoreMenu, NumberedCards, PageHeader],
  template: `
    <ion-header [pageTitle]="pageTitle()">
      @if (actions().length) {
        <app-more-menu [items]="actions()" />
      }
    </ion-header>
    <ion-content>
      <app-load-failed [of]="document()" />
      @if (document().value(); as record) {
        <app-label-rows class="card" [rows]="rows()" [record]="record" />
        <ng-content />
        <app-numbered-cards
          [caption]="lines().caption"
          [items]="record.itemList"
          [rows]="lines().rows"
          [folded]="lines().folded"
        >
          <small>
            @for (sum of sumsOf(lines(), record.itemList); track $index) {
              <span class="sum">{{ sum }}</span>&ngsp;
            }
          </small>
        </app-numbered-cards>
      }
    </ion-content>
  `,
  host: { style: 'display: contents' },
})
export class DocumentView<Line extends object, Document extends { itemList?: Line[] | null }> {
  readonly pageTitle = input.required<string>();
  /**
   * The page passes the loading object, not the record: the template calls `value()` on it to
   * follow the load, and gives the same object to the part that tells of a failure. Content
   * between the tags is created by the page even while there is no value, so it must not count on
   * a record being there.
   */
  readonly document = input.required<Loaded<Document>>();
  /** The menu; there is none without actions. */
  readonly actions = input<readonly MenuItem[]>([]);
  /**
   * Each row is read against the record as a whole, not against one of its lines.
   */
  readonly rows = input.required<readonly LabelRow<Document>[]>();
  /**
   * Takes the same look as the editable lines of a form, so one description can serve both; its
   * `changeText` is not used here. The `itemList` it applies to may be null or left out.
   */
  readonly lines = input.required<LinesLook<Line>>();
  /**
   * Makes the imported function a member, since the template cannot call an import directly.
   */
  protected readonly sumsOf = sumsOf;
}
