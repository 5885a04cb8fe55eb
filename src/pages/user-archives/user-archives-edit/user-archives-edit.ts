/*
 * Loads the archive once, copies it into the form and then shows the same steps as the page for a
 * new one. Until there is an archive, the template shows the load state instead of the steps. No
 * `reached` is passed, which is what opens all steps, and `step` takes any selection unchecked.
 */
import { Component, OnInit, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonFooter } from '@ionic/angular/ion-footer';
import { tap } from 'rxjs';
import { Loaded } from '@/kit/loaded';
import { successful } from '@/kit/replies';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { PageHeader } from '@/widgets/page-header/page-header';
import { ArchiveForm } from '../archive-form/archive-form';
import { ArchiveSteps } from '../archive-form/archive-steps';
import { EmployeeArchive, UserArchivesService } from '../user-archives.service';

/** Changes an archive. All steps are open from the start, and each has the button that saves. */
@Component({
  selector: 'page-user-archives-edit',
  imports: [ArchiveSteps, IonContent, IonFooter, LoadFailed, PageHeader],
  template: `
    <ion-header pageTitle="编辑员工档案" />
    @if (archive.value()) {
      <app-archive-steps [form]="form" [selected]="step()" (selectedChange)="step.set($event)" />
      <ion-footer class="actions">
        <button class="button primary" (click)="form.save()">保存</button>
      </ion-footer>
    } @else {
      <ion-content><app-load-failed [of]="archive" /></ion-content>
    }
  `,
})
export class UserArchivesEditPage implements OnInit {
  readonly editId = input('');
  private readonly archives = inject(UserArchivesService);
  protected readonly form = new ArchiveForm();
  protected readonly step = signal(0);
  /**
   * `tap` fills the form before the archive is passed on, so the steps do not appear with an empty
   * form. A reply without an archive leaves the form untouched.
   */
  protected readonly archive = new Loaded<EmployeeArchive>(
    () =>
      this.archives.getDetail(this.editId()).pipe(
        successful,
        tap((archive) => archive && this.form.fill(archive)),
      ),
    this.editId,
  );

  /**
   * The id is an input and is not set yet in the constructor. Loading on each entry instead would
   * fill the form again over unsaved changes.
   */
  ngOnInit() {
    this.archive.load();
  }
}
