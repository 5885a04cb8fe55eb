import { Component, inject } from '@angular/core';
import { NonNullableFormBuilder, ReactiveFormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { AttachmentRecord } from '@/kit/attachment';
import { ReplyEnvelope } from '@/kit/replies';
import { PageHeader } from '@/widgets/page-header/page-header';
import { PhotoSlot } from '@/widgets/photo-slot/photo-slot';
import { TqUploadComponent } from '@/widgets/tq-upload/tq-upload';

@Component({
  selector: 'page-photos',
  imports: [IonContent, PageHeader, PhotoSlot, ReactiveFormsModule, TqUploadComponent],
  template: `
    <ion-header pageTitle="Photos" />
    <ion-content [formGroup]="form">
      <section class="card" aria-label="each">
        <div class="photo-slots">
          <app-photo-slot formControlName="each" removal="each" caption="学历证书" />
        </div>
        <tq-upload (uploadSuccess)="append($event)" />
      </section>
      <section class="card photo-slots" aria-label="slots">
        <app-photo-slot formControlName="menu" caption="门头照" />
        <app-photo-slot formControlName="cross" removal="cross" caption="身份证(正面)" [upload]="{}" />
        <tq-upload type="1" />
      </section>
    </ion-content>
  `,
})
export class PhotosExhibit {
  private readonly photos: readonly AttachmentRecord[] = [];
  protected readonly form = inject(NonNullableFormBuilder).group({
    each: [this.photos],
    menu: [this.photos],
    cross: [this.photos],
  });

  protected append({ object }: ReplyEnvelope<AttachmentRecord[]>) {
    const { each } = this.form.controls;
    each.setValue([...each.value, ...(object ?? [])]);
  }
}
