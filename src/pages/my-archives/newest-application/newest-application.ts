import { Component, computed, inject, input, output } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { Observable } from 'rxjs';
import { Loaded } from '@/kit/loaded';
import { ListReply, ReplyEnvelope, ifAny, rowsIn } from '@/kit/replies';
import { Dialogs } from '@/providers/dialogs';
import { AddButton } from '@/widgets/add-button/add-button';
import { LabelRow, LabelRows } from '@/widgets/label-rows/label-rows';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { PageHeader } from '@/widgets/page-header/page-header';
import { Marks, StatusMark } from '@/widgets/status-mark/status-mark';

interface Application {
  status?: string | number | null;
}

/** Servers write the first state as 0, "0" or an empty text. */
const stateOf = ({ status }: Application) => (status === '' ? 0 : status);

/** Shows the employee's newest application. The add button opens another one if the state of the last one allows it. */
@Component({
  selector: 'app-newest-application',
  imports: [AddButton, IonContent, LabelRows, LoadFailed, PageHeader, StatusMark],
  template: `
    <ion-header [pageTitle]="pageTitle()">
      <app-add-button (click)="add()" />
    </ion-header>
    <ion-content>
      <app-load-failed [of]="application()" />
      @if (application().value(); as shown) {
        <section class="card">
          <div class="card-head">
            <h2>{{ pageTitle() }}</h2>
            <app-status-mark look="stamp" [marks]="marks()" [code]="state()" />
          </div>
          <app-label-rows [rows]="rows()" [record]="shown" />
        </section>
      } @else if (application().value() === null) {
        <div class="empty-state"><img src="assets/global/noneData.svg" alt="" />暂无数据</div>
      }
    </ion-content>
  `,
  host: { style: 'display: contents' },
})
export class NewestApplication<Row extends Application> {
  readonly pageTitle = input.required<string>();
  /** Null where there is none. */
  readonly application = input.required<Loaded<Row | null>>();
  readonly rows = input.required<readonly LabelRow<Row>[]>();
  readonly marks = input.required<Marks>();
  /** Loads the last application again, for its present state. */
  readonly latest = input.required<() => Observable<ReplyEnvelope<ListReply<Row>>>>();
  /** Why there can be no new application, by the state of the last one. */
  readonly obstacles = input.required<Partial<Record<string, string>>>();
  readonly allowed = output();
  private readonly dialogs = inject(Dialogs);
  protected readonly state = computed(() => stateOf(this.application().value() ?? {}));

  protected add() {
    // A failed look-up allows no new application: there may be an open one.
    this.latest()()
      .pipe(ifAny)
      .subscribe((reply) => {
        const [last] = rowsIn(reply?.collection);
        const obstacle = last && this.obstacles()[String(stateOf(last))];
        if (obstacle) void this.dialogs.alert(obstacle);
        else this.allowed.emit();
      });
  }
}
