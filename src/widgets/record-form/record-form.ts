import { Component, OnInit, computed, effect, inject, input } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { IonFooter } from '@ionic/angular/ion-footer';
import { Observable } from 'rxjs';
import { Loaded } from '@/kit/loaded';
import { Outcome } from '@/kit/replies';
import { PageStack } from '@/navigation/page-stack';
import { accepted } from '@/providers/accepted';
import { Dialogs } from '@/providers/dialogs';
import { SubmitFormService } from '@/providers/submit-form-service';
import { ToastMessageService } from '@/providers/toast-message-service';
import { FieldRow, FieldRows } from '../field-rows/field-rows';
import { LoadFailed } from '../load-failed/load-failed';

interface Saving {
  /** Is asked before the form is checked, and tells the person why not. */
  isAllowed?: () => boolean;
  save: () => Observable<Outcome>;
  /** Follows the save; the same as after any other when left out. */
  saved?: () => unknown;
}

/**
 * A page that is a form, below its title: cards of lines, whatever else stands between the tags, and the button that
 * saves them once they are in order. The page then closes and tells so, unless `saved` does something else.
 */
@Component({
  selector: 'app-record-form',
  imports: [FieldRows, IonContent, IonFooter, LoadFailed],
  template: `
    <ion-content>
      @if (isReady()) {
        @for (rows of cards(); track $index) {
          <app-field-rows class="card" [form]="form()" [rows]="rows" />
        }
        <ng-content />
      } @else if (record(); as record) {
        <app-load-failed [of]="record" />
      }
    </ion-content>
    @if (isReady()) {
      <ion-footer class="actions">
        @if (further(); as further) {
          <button class="button" (click)="submit({ save: save() })">{{ button() }}</button>
          <button class="button primary" (click)="submit(further)">{{ further.button }}</button>
        } @else {
          <button class="button primary" (click)="submit({ save: save() })">{{ button() }}</button>
        }
      </ion-footer>
    }
  `,
  host: { style: 'display: contents' },
})
export class RecordForm implements OnInit {
  readonly form = input.required<FormGroup>();
  readonly cards = input.required<readonly (readonly FieldRow[])[]>();
  /** What the form begins with: nothing can be saved before it has come. */
  readonly record = input<Loaded<object>>();
  readonly button = input('完成');
  /** What the person is asked before it is saved, if anything. */
  readonly question = input<string>();
  readonly save = input.required<() => Observable<Outcome>>();
  /** A second way to save, which does more at once. */
  readonly further = input<{ button: string } & Saving>();
  readonly saved = input(() => {
    this.toasts.showInfo('C00002');
    void this.stack.pop();
  });
  private readonly whenAccepted = accepted();
  private readonly check = inject(SubmitFormService);
  private readonly dialogs = inject(Dialogs);
  private readonly stack = inject(PageStack);
  private readonly toasts = inject(ToastMessageService);

  protected readonly isReady = computed(() => {
    const record = this.record();
    return !record || record.value() !== undefined;
  });

  constructor() {
    effect(() => this.form().patchValue(this.record()?.value() ?? {}));
  }

  ngOnInit() {
    this.record()?.load();
  }

  protected async submit({ isAllowed, save, saved = this.saved() }: Saving) {
    if (isAllowed?.() === false || !this.check.validate(this.form(), this.cards().flat())) return;
    const question = this.question();
    if (question && !(await this.dialogs.confirm(question))) return;
    save().pipe(this.whenAccepted).subscribe(saved);
  }
}
