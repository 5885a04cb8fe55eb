/*
 * Shows a mark while a field is both changed and invalid, and hands the field's own tips to
 * CheckTipsService. That lets a check of the whole form, which knows only the controls, show the
 * same tips as a tap on the mark.
 */
import { Component, effect, inject, input } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { AbstractControl } from '@angular/forms';
import { map, startWith, switchMap } from 'rxjs';
import { CheckTipsService } from '@/providers/check-tips-service';
import { Icon } from '../icon/icon';

/** The mark beside an invalid field. A tap shows what is wrong. */
@Component({
  selector: 'check-tips',
  imports: [Icon],
  template: `
    @if (failing()) {
      <button type="button" aria-label="提示" (click)="tips.showTip(validateResults(), customTips())">
        <app-icon name="icon-shuoming" />
      </button>
    }
  `,
  styles: `
    :host {
      display: contents;
    }

    button {
      position: relative;
      display: block;
      color: var(--bad);
    }

    /* The finger's target is larger than the mark. */
    button::after {
      content: '';
      position: absolute;
      inset: -12px;
    }
  `,
})
export class CheckTips {
  readonly validateResults = input.required<AbstractControl>();
  /** Tips of the field's own, as in "required:请输入姓名"; several are joined by ";". */
  readonly customTips = input('');
  protected readonly tips = inject(CheckTipsService);
  /**
   * `startWith` reads the state at once, before any event, and `switchMap` drops the old control
   * when another is passed in. SubmitFormService updates validity silently and then marks the
   * field dirty; on a pristine field that second step emits the event that brings up the mark.
   */
  protected readonly failing = toSignal(
    toObservable(this.validateResults).pipe(
      switchMap((control) =>
        control.events.pipe(
          startWith(undefined),
          map(() => control.dirty && control.invalid),
        ),
      ),
    ),
  );

  constructor() {
    // Runs again when the control or the tips change, so the service does not keep outdated tips
    // for the current control.
    effect(() => this.tips.setCustomTips(this.validateResults(), this.customTips()));
  }
}
