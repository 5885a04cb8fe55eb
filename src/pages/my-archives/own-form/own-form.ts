/*
 * Frames a form about the employee with a header, the fields and a button at the foot. The page
 * that uses it owns the form, its rows and the calls, and passes them in; this component decides
 * when they appear and in which order a submission is checked. Fields and button wait for the
 * value of `begun`, so nobody can submit before the archive has been read.
 */
import { Component, inject, input } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { IonFooter } from '@ionic/angular/ion-footer';
import { Observable, switchMap } from 'rxjs';
import { Loaded } from '@/kit/loaded';
import { ReplyEnvelope, successful } from '@/kit/replies';
import { PageStack } from '@/navigation/page-stack';
import { Dialogs } from '@/providers/dialogs';
import { SubmitFormService } from '@/providers/submit-form-service';
import { FieldRow, FieldRows } from '@/widgets/field-rows/field-rows';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { PageHeader } from '@/widgets/page-header/page-header';

/** A form that employees fill in about themselves; it begins with what their archive says. */
@Component({
  selector: 'app-own-form',
  imports: [FieldRows, IonContent, IonFooter, LoadFailed, PageHeader],
  template: `
    <ion-header [pageTitle]="pageTitle()" />
    <ion-content>
      <app-load-failed [of]="begun()" />
      @if (begun().value()) {
        <app-field-rows class="card" [form]="form()" [rows]="rows()" />
      }
    </ion-content>
    @if (begun().value()) {
      <ion-footer class="actions">
        <button class="button primary" (click)="submit()">确定</button>
      </ion-footer>
    }
  `,
  styles: `
    :host {
      display: contents;
    }
  `,
})
export class OwnForm {
  readonly pageTitle = input.required<string>();
  /**
   * Only whether it has a value matters here, hence `unknown`. Copying that value into `form` is
   * left to the owner, as nothing in this class does it.
   */
  readonly begun = input.required<Loaded<unknown>>();
  readonly form = input.required<FormGroup>();
  readonly rows = input.required<readonly FieldRow[]>();
  /** Gives a fault to be told before the fields are checked. */
  readonly fault = input<() => string | undefined>(() => undefined);
  /**
   * A function and not a ready stream, so that the request is built from the form's values at the
   * moment of submitting.
   */
  readonly save = input.required<() => Observable<ReplyEnvelope>>();
  private readonly check = inject(SubmitFormService);
  private readonly dialogs = inject(Dialogs);
  private readonly stack = inject(PageStack);

  protected submit() {
    // The first call reads the input, the second runs the function it holds. This happens at each
    // tap, so the fault reflects the present values.
    const fault = this.fault()();
    if (fault) return void this.dialogs.alert(fault);
    // Comes before `save` is called, so an invalid form never gets as far as building a request.
    if (!this.check.validate(this.form())) return;
    this.save()()
      .pipe(
        successful(),
        // A tap beside the box would leave a form that makes a second application.
        switchMap(() => this.dialogs.alert('保存成功', { backdropDismiss: false })),
      )
      .subscribe(() => void this.stack.pop());
  }
}
