import { Component, booleanAttribute, input } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { RecordPhotos } from '@/providers/record-photos';
import { PictureUpload } from '@/providers/tq-upload-service';
import { PhotoSlot } from '../photo-slot/photo-slot';

export interface PhotoRow<Field extends string> {
  key: Field;
  label?: string;
}

/** The photos of a record, in a slot for each kind. A tap loads a kind again that could not be loaded. */
@Component({
  selector: 'app-photo-slots',
  imports: [PhotoSlot, ReactiveFormsModule],
  host: { class: 'photo-slots' },
  template: `
    @for (row of rows(); track row.key) {
      @let kind = photos().kinds[row.key];
      <app-photo-slot
        [formControl]="kind.control"
        [caption]="row.label"
        [removal]="removal()"
        [upload]="upload()"
        [readonly]="readonly()"
        [failed]="kind.state() === 'failed'"
        (retry)="kind.ask().subscribe()"
      />
    }
  `,
})
export class PhotoSlots<Field extends string> {
  readonly photos = input.required<RecordPhotos<Field>>();
  readonly rows = input.required<readonly PhotoRow<Field>[]>();
  /** The same as for a single `PhotoSlot`. */
  readonly removal = input<'cross' | 'each'>('each');
  readonly upload = input<PictureUpload>({ limit: 1 });
  readonly readonly = input(false, { transform: booleanAttribute });
}
