/*
 * Shows photo fields in two ways: single slots, each with its own form control, and all kinds of
 * one record, held by a `RecordPhotos`. The upload beside the first slot reports to `append`,
 * which adds the new records to `each`. Both `app-photo-slots` get the same `photos`, one to
 * change them and one only to show them. `save` completes that record and tells how many photos it
 * has.
 */
import { Component, inject } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { AttachmentRecord } from '@/kit/attachment';
import { Success } from '@/kit/replies';
import { RecordPhotos } from '@/providers/record-photos';
import { ToastMessageService } from '@/providers/toast-message-service';
import { PageHeader } from '@/widgets/page-header/page-header';
import { PhotoSlot } from '@/widgets/photo-slot/photo-slot';
import { PhotoRow, PhotoSlots } from '@/widgets/photo-slots/photo-slots';
import { TqUploadComponent } from '@/widgets/tq-upload/tq-upload';

/** Photos of a form, one kind alone or all kinds of a record, to be changed and to be looked at. */
@Component({
  selector: 'page-photos',
  imports: [IonContent, PageHeader, PhotoSlot, PhotoSlots, ReactiveFormsModule, TqUploadComponent],
  template: `
    <ion-header pageTitle="Photos">
      <button class="link" (click)="save()">save</button>
    </ion-header>
    <ion-content>
      <section class="card" aria-label="each">
        <div class="photo-slots">
          <app-photo-slot [formControl]="each" removal="each" caption="学历证书" />
        </div>
        <tq-upload (uploadSuccess)="append($event)" />
      </section>
      <section class="card photo-slots" aria-label="slots">
        <app-photo-slot [formControl]="menu" caption="门头照" />
        <tq-upload type="1" />
      </section>
      <app-photo-slots class="card" removal="cross" [photos]="photos" [rows]="rows" [upload]="{}" />
      <app-photo-slots class="card" readonly [photos]="photos" [rows]="rows" />
    </ion-content>
  `,
})
export class PhotosExhibit {
  private readonly toasts = inject(ToastMessageService);
  /**
   * Has to hold an array at all times, since `append` spreads its value and null would throw;
   * `nonNullable` keeps a reset from setting null.
   */
  protected readonly each = new FormControl<readonly AttachmentRecord[]>([], { nonNullable: true });
  protected readonly menu = new FormControl<readonly AttachmentRecord[]>([], { nonNullable: true });

  protected readonly photos = new RecordPhotos({
    photoachments: 'photo',
    iDPositiveachments: 'iDPositive',
    iDOppositeachments: 'iDOpposite',
    quitProveachments: 'quitProve',
  });
  /**
   * The type of `key` comes from `photos.kinds`, so a row can't name a kind that isn't declared
   * above. The keys must match letter for letter, odd spelling included.
   */
  protected readonly rows: PhotoRow<keyof typeof this.photos.kinds>[] = [
    { key: 'photoachments', label: '个人大头照' },
    { key: 'iDPositiveachments', label: '身份证(正面)' },
    { key: 'iDOppositeachments', label: '身份证(反面)' },
    { key: 'quitProveachments', label: '前公司离职证明' },
  ];

  constructor() {
    this.photos.load('registration-1');
  }

  protected append({ object }: Success<AttachmentRecord[]>) {
    // Sets a new array instead of pushing to the old one, because only `setValue` makes the
    // control report a change. Two photos and an upload of three give five, the earlier ones
    // first.
    this.each.setValue([...this.each.value, ...object]);
  }

  protected save() {
    // `kinds` has a list for each kind, and `flat` joins them: lists of 1, 0, 2 and 0 photos are
    // announced as 3. The controls `each` and `menu` aren't part of this count.
    this.photos.complete().subscribe((kinds) => {
      this.toasts.showInfoString(`${Object.values(kinds).flat().length} 张照片`);
    });
  }
}
