/*
 * Draws the form as three slides under a strip of titles. It keeps no state of its own: the page
 * passes in the form and the selected step, and both the strip and the slides report a wish to
 * move through the one `selectedChange`. The first two slides take their cards from the form, the
 * third takes its groups from `pictures`. Without `reached` all slides are drawn, because a
 * missing value counts as 2 there, while the strip is given -1.
 */
import { Component, input, output } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { FieldRows } from '@/widgets/field-rows/field-rows';
import { PhotoRow, PhotoSlots } from '@/widgets/photo-slots/photo-slots';
import { Slides } from '@/widgets/slides/slides';
import { StepTitles } from '@/widgets/slides/step-titles';
import { PictureKind } from '../user-archives.service';
import { ArchiveForm } from './archive-form';

/** The three steps of an archive's form: work, person and pictures. */
@Component({
  selector: 'app-archive-steps',
  imports: [FieldRows, IonContent, PhotoSlots, Slides, StepTitles],
  template: `
    <app-step-titles
      [titles]="['工作信息', '个人信息', '附件']"
      [selected]="selected()"
      [reached]="reached() ?? -1"
      (selectedChange)="selectedChange.emit($event)"
    />
    <app-slides [selected]="selected()" (selectedChange)="selectedChange.emit($event)">
      <ion-content>
        @for (card of form().workCards; track $index) {
          @if (card.title) {
            <h2 class="section-title">{{ card.title }}</h2>
          }
          <app-field-rows class="card" [form]="form().work" [rows]="card.rows" />
        }
      </ion-content>
      @if ((reached() ?? 2) >= 1) {
        <ion-content>
          @for (card of form().personCards; track card.title) {
            <h2 class="section-title">{{ card.title }}</h2>
            <app-field-rows class="card" [form]="form().person" [rows]="card.rows" />
          }
        </ion-content>
      }
      @if ((reached() ?? 2) >= 2) {
        <ion-content>
          @for (group of pictures; track group.title) {
            <h2 class="section-title">{{ group.title }}</h2>
            <app-photo-slots
              class="card"
              [photos]="form().photos"
              [rows]="group.rows"
              [upload]="{ limit: 1, edit: true, failure: '图片上传失败' }"
            />
          }
        </ion-content>
      }
    </app-slides>
  `,
  host: { style: 'display: contents' },
})
export class ArchiveSteps {
  /**
   * The slides edit this one instance, so the page that owns it can save entries from all steps
   * together. Cards of the second slide are tracked by title, so their titles must differ; those
   * of the first may lack one and are tracked by index.
   */
  readonly form = input.required<ArchiveForm>();
  /**
   * Counts from 0: work, person, pictures. The page must write an emitted step back here, or
   * nothing moves.
   */
  readonly selected = input.required<number>();
  /** The last step that was reached, where the steps open one after the other. */
  readonly reached = input<number>();
  /**
   * A request, not a fact: the page may check the step before it changes `selected`.
   */
  readonly selectedChange = output<number>();

  /**
   * Holds each key of `pictureCodes` once. A group with a single picture needs no label, since its
   * title names it. Titles are the tracking keys, so they must stay unique.
   */
  protected readonly pictures: { title: string; rows: PhotoRow<PictureKind>[] }[] = [
    { title: '员工照片', rows: [{ key: 'photoachments' }] },
    {
      title: '身份证',
      rows: [
        { key: 'iDPositiveachments', label: '身份证(正面)' },
        { key: 'iDOppositeachments', label: '身份证(反面)' },
      ],
    },
    {
      title: '证书',
      rows: [
        { key: 'diplomaachments', label: '学历证书' },
        { key: 'degreeachments', label: '学位证书' },
      ],
    },
    { title: '前公司离职证明', rows: [{ key: 'quitProveachments' }] },
  ];
}
