import { inject, signal } from '@angular/core';
import { FormControl } from '@angular/forms';
import { Observable, defer, finalize, forkJoin, map, of } from 'rxjs';
import { AttachmentRecord } from '@/kit/attachment';
import { rowsIn, silent, successful } from '@/kit/replies';
import { answered } from './accepted';
import { TqUploadService } from './tq-upload-service';

type Photos = readonly AttachmentRecord[];

/** The photos of one kind: the stored ones once they have loaded, and those that were uploaded here. */
export class PhotoKind {
  readonly control = new FormControl<Photos>([], { nonNullable: true });
  readonly state = signal<'complete' | 'asked' | 'failed'>('complete');
  /** What the server had stored; undefined for a new record. */
  private stored?: Photos;

  constructor(private readonly request: (options: object) => Observable<Photos>) {}

  ask(options = {}) {
    this.state.set('asked');
    return this.request(options).pipe(
      map((stored) => this.take(stored)),
      finalize(() => {
        if (this.state() === 'asked') this.state.set('failed');
      }),
    );
  }

  /** Emits all photos, those to be removed first. A new record has none to be removed. */
  complete() {
    return this.state() === 'complete' ? of(this.photos()) : this.ask();
  }

  private take(stored: Photos) {
    // A second reply must not bring back photos that have been removed since the first one.
    if (this.state() !== 'complete') {
      this.state.set('complete');
      const former = new Set(this.stored?.map(({ id }) => id));
      this.control.setValue([...stored, ...this.control.value.filter(({ id }) => !former.has(id))]);
      this.stored = stored;
    }
    return this.photos();
  }

  private photos(): Photos {
    const photos = this.control.value.filter(({ delTag }) => this.stored || delTag !== 1);
    return photos.sort((one, other) => (other.delTag ?? 0) - (one.delTag ?? 0));
  }
}

const mapValues = <Key extends string, From, To>(record: Record<Key, From>, change: (value: From) => To) =>
  Object.fromEntries(Object.entries<From>(record).map(([key, value]) => [key, change(value)])) as Record<
    Key,
    To
  >;

/**
 * The photos in a person's papers by kind; `PhotoSlots` shows them and lets them be changed. `businessCodes` has the
 * code of each kind under the name of the field that the record is saved with.
 */
export class RecordPhotos<Field extends string> {
  private readonly uploads = inject(TqUploadService);
  private readonly whenAnswered = answered();
  private businessId = '';
  readonly kinds: Record<Field, PhotoKind>;

  constructor(businessCodes: Record<Field, string>) {
    this.kinds = mapValues(
      businessCodes,
      (businessCode) => new PhotoKind((options) => this.request(businessCode, options)),
    );
  }

  /** Loads the stored photos of a record in the background. Not needed for a new record. */
  load(businessId: string) {
    this.businessId = businessId;
    for (const kind of Object.values<PhotoKind>(this.kinds)) kind.ask(silent).subscribe();
  }

  /**
   * Emits the photos as fields of the record to be saved. The server removes photos that a save leaves out: so kinds
   * that have not loaded are requested again, and if that fails nothing is emitted.
   */
  complete(): Observable<Record<Field, Photos>> {
    return defer(() => forkJoin(mapValues(this.kinds, (kind) => kind.complete())));
  }

  private request(businessCode: string, options: object) {
    const { businessId } = this;
    return this.uploads.listAllToJson({ businessId, businessCode, typeCode: 'hrphoto' }, options).pipe(
      // The first load is silent; a save has to say why it failed.
      options === silent ? successful : this.whenAnswered,
      map(rowsIn),
    );
  }
}
