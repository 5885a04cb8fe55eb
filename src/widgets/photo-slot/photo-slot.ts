import {
  Component,
  booleanAttribute,
  computed,
  forwardRef,
  inject,
  input,
  output,
  signal,
} from '@angular/core';
import { ControlValueAccessor, NG_VALUE_ACCESSOR } from '@angular/forms';
import { AttachmentRecord } from '@/kit/attachment';
import { rowsIn } from '@/kit/replies';
import { PageStack } from '@/navigation/page-stack';
import { FileAddressPipe } from '@/pipes/file-address';
import { Dialogs } from '@/providers/dialogs';
import { PictureUpload, TqUploadService } from '@/providers/tq-upload-service';
import { Icon } from '../icon/icon';

/** A form control for the photos of one kind. Its value is the list of their records. */
@Component({
  selector: 'app-photo-slot',
  imports: [FileAddressPipe, Icon],
  templateUrl: './photo-slot.html',
  styleUrl: './photo-slot.scss',
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(() => PhotoSlot), multi: true }],
})
export class PhotoSlot implements ControlValueAccessor {
  readonly caption = input<string>();
  /** Whether the caption has the mark of a required field. */
  readonly marked = input(false);
  /** An example of the required photo, shown while there is none. */
  readonly sample = input<string>();
  readonly upload = input<PictureUpload>({ limit: 1 });
  /**
   * How photos are removed. "menu": a tap on the first photo offers to view or remove them all. "cross": a cross on the
   * first photo removes them all. "each": every photo has a cross, which removes it without a question; a stored one
   * stays in the list with a mark, so that the next save removes it on the server, too.
   */
  readonly removal = input<'menu' | 'cross' | 'each'>('menu');
  /** Whether the photos can only be looked at. */
  readonly readonly = input(false, { transform: booleanAttribute });
  /** Whether the stored photos could not be loaded: the slot then only offers to load them again. */
  readonly failed = input(false);
  readonly retry = output();
  /** The records of an upload, which may carry what the server has read in the photo. */
  readonly added = output<AttachmentRecord[]>();

  private readonly stack = inject(PageStack);
  private readonly dialogs = inject(Dialogs);
  private readonly uploads = inject(TqUploadService);
  private readonly value = signal<readonly AttachmentRecord[]>([]);
  private changed: (photos: readonly AttachmentRecord[]) => void = () => undefined;

  protected readonly photos = computed(() => this.value().filter(({ delTag }) => delTag !== 1));
  protected readonly tiles = computed(() =>
    this.removal() === 'each' ? this.photos() : this.photos().slice(0, 1),
  );

  protected add() {
    this.uploads.add(this.upload()).subscribe(({ object }) => {
      this.change([...this.value(), ...object]);
      this.added.emit(object);
    });
  }

  protected async open(place: number) {
    const view = { label: '预览', run: () => this.view(place) };
    const remove = { label: '删除', run: () => this.removeAll('是否删除该照片') };
    const asks = this.removal() === 'menu' && !this.readonly();
    const chosen = asks ? await this.dialogs.choose([view, remove]) : view;
    await chosen?.run();
  }

  protected async remove(photo: AttachmentRecord) {
    if (this.removal() !== 'each') return this.removeAll('删除该照片');
    const removed: AttachmentRecord[] = photo.id ? [{ ...photo, delTag: 1 }] : [];
    this.change(this.value().flatMap((other) => (other === photo ? removed : other)));
  }

  private async view(initialSlide: number) {
    const photos = this.photos().map(({ requestLink }) => ({ url: requestLink }));
    await this.stack.openModal('PhotoGalleryModal', { photos, initialSlide });
  }

  private async removeAll(question: string) {
    if (await this.dialogs.confirm(question, { title: this.caption() })) this.change([]);
  }

  private change(photos: readonly AttachmentRecord[]) {
    this.value.set(photos);
    this.changed(photos);
  }

  writeValue(photos: readonly AttachmentRecord[] | null | undefined) {
    this.value.set(rowsIn(photos));
  }

  registerOnChange(changed: (photos: readonly AttachmentRecord[]) => void) {
    this.changed = changed;
  }

  registerOnTouched() {
    // Nothing can be left half entered.
  }
}
