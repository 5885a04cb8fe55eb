import { Component, computed, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalRef } from '@/navigation/modal-ref';
import { PageHeader } from '@/widgets/page-header/page-header';
import { KeySet, PlateEntry } from './plate-entry';

const keyRows: Record<KeySet, readonly string[]> = {
  provinces: ['京津渝沪冀晋辽吉黑', '浙皖闽赣鲁豫鄂湘粤', '川贵云陕甘青蒙桂宁', '苏琼新藏使领警学', '港澳无'],
  letters: ['ABCDEFGHI', 'JKLMNOPQR', 'STUVWXYZ', '12345', '67890', ''],
};

/**
 * The keyboard for licence plates, a modal over the whole screen. Returns the typed plate, or the original one when it
 * is closed with the back arrow.
 */
@Component({
  selector: 'page-plates',
  imports: [IonContent, PageHeader],
  templateUrl: './plate-keyboard.html',
  styleUrl: './plate-keyboard.scss',
})
export class Plates {
  readonly plates = input('');
  readonly modal = inject<ModalRef<string>>(ModalRef);
  protected readonly entry = computed(() => new PlateEntry(this.plates()));
  protected readonly rows = computed(() => keyRows[this.entry().keySet()]);

  protected readonly cancel = () => this.modal.close(new PlateEntry(this.plates()).plate());
}
