import { Component, inject, input } from '@angular/core';
import { AttachmentRecord } from '@/kit/attachment';
import { PageStack } from '@/navigation/page-stack';
import { LabelRow } from '@/widgets/label-rows/label-rows';
import { NumberedCards } from '@/widgets/numbered-cards/numbered-cards';

/** The photos of the form on which somebody has signed for the materials of an order. */
@Component({
  selector: 'app-signed-form',
  imports: [NumberedCards],
  template: `
    <h2 class="section-title">领用确认签字表</h2>
    <app-numbered-cards [items]="photos()" [rows]="rows" />
  `,
})
export class SignedForm {
  readonly photos = input.required<readonly AttachmentRecord[]>();
  private readonly stack = inject(PageStack);

  protected readonly rows: LabelRow<AttachmentRecord>[] = [
    {
      label: '附件',
      text: ({ originalName }) => originalName || '-',
      // A photo without a name shows a "-", which opens it.
      missing: '',
      open: ({ requestLink }) =>
        this.stack.openModal('PhotoGalleryModal', { photos: [{ url: requestLink }], initialSlide: 0 }),
    },
  ];
}
