/*
 * Owns a fresh form and the gate that decides which step is shown. The buttons, titles and slides
 * all move through `steps`, so none of them bypasses it. The last step offers saving in place of
 * going on.
 */
import { Component } from '@angular/core';
import { IonFooter } from '@ionic/angular/ion-footer';
import { GatedSteps } from '@/kit/gated-steps';
import { PageHeader } from '@/widgets/page-header/page-header';
import { ArchiveForm } from '../archive-form/archive-form';
import { ArchiveSteps } from '../archive-form/archive-steps';

/** A new archive, made step by step. */
@Component({
  selector: 'page-user-archives-add',
  imports: [ArchiveSteps, IonFooter, PageHeader],
  template: `
    <ion-header pageTitle="新增员工档案" />
    <app-archive-steps
      [form]="form"
      [selected]="steps.shown()"
      [reached]="steps.reached()"
      (selectedChange)="steps.select($event)"
    />
    <ion-footer class="actions">
      @if (steps.shown() === 1) {
        <button class="button" (click)="steps.select(0)">上一步</button>
      }
      @if (steps.shown() < 2) {
        <button class="button primary" (click)="steps.next()">下一步</button>
      } @else {
        <button class="button primary" (click)="form.save()">保存</button>
      }
    </ion-footer>
  `,
})
export class UserArchivesAddPage {
  protected readonly form = new ArchiveForm();
  /**
   * The gate asks this about a step by its number: 0 is falsy and checks the `work` part, 1 checks
   * `person`.
   */
  protected readonly steps = new GatedSteps((step) => this.form.isRight(step ? 'person' : 'work'));
}
