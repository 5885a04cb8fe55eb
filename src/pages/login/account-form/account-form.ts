/*
 * Draws a titled card around the fields that a parent projects into it, and emits `done` on submit
 * instead of letting the browser send the form. The parent keeps the form group and the values;
 * this component reads nothing but its validity.
 */
import { Component, input, output } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { FormGroup } from '@angular/forms';
import { map, startWith, switchMap } from 'rxjs';

/** The frame of sign-in, registration and password reset: the picture, and a form whose button waits for its fields. */
@Component({
  selector: 'app-account-form',
  template: `
    <img src="assets/login/background.svg" alt="" />
    <form class="card plain-fields" (submit)="$event.preventDefault(); done.emit()">
      <h2>{{ heading() }}</h2>
      <ng-content />
      <button class="button primary wide" [disabled]="!filled()">{{ action() }}</button>
    </form>
  `,
  styleUrl: './account-form.scss',
})
export class AccountForm {
  readonly heading = input.required<string>();
  readonly action = input.required<string>();
  readonly form = input.required<FormGroup>();
  readonly done = output();

  /**
   * `statusChanges` is silent on subscription, so `startWith` forces a first check of a form that
   * is already valid. Before that the signal is undefined, which leaves the button disabled.
   */
  protected readonly filled = toSignal(
    toObservable(this.form).pipe(
      switchMap((form) =>
        form.statusChanges.pipe(
          startWith(undefined),
          map(() => form.valid),
        ),
      ),
    ),
  );
}
