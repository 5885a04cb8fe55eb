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
  /** Called before the form is checked. If it returns false, it has shown the reason, and nothing is saved. */
  isAllowed?: () => boolean;
  save: () => Observable<Outcome>;
  /** Called after a successful save, in place of the form's own `saved`. */
  saved?: () => unknown;
}

/**
 * The content of a page with a form: cards of lines, the content between the tags, and a button that saves a valid
 * form. After the save a toast confirms it and the page closes, unless `saved` does something else.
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
  /** The record that fills the form. Nothing can be saved before it has loaded. */
  readonly record = input<Loaded<object>>();
  readonly button = input('完成');
  /** A question before the save, if any. */
  readonly question = input<string>();
  readonly save = input.required<() => Observable<Outcome>>();
  /** A second button that saves in another way, such as submitting at once. */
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
