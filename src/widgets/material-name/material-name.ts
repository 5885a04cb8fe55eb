import { Component, computed, input, signal } from '@angular/core';
import { IonPopover } from '@ionic/angular/ion-popover';
import { rowsIn } from '@/kit/replies';
import { Icon } from '../icon/icon';

export interface NamedMaterial {
  materialName?: string | null;
  itemNum?: number | string | null;
  amount?: number | string | null;
}

/** The materials of a document on one line: the first one's name and, if there are more, a mark that lists them. */
@Component({
  selector: 'material-name',
  imports: [Icon, IonPopover],
  templateUrl: './material-name.html',
  styleUrl: './material-name.scss',
})
export class MaterialName {
  readonly dataSource = input<readonly NamedMaterial[] | null>();
  /** The field with the quantity. */
  readonly number = input<'itemNum' | 'amount'>('itemNum');
  protected readonly summary = computed(() => {
    const [first, ...others] = rowsIn(this.dataSource());
    return first ? `${first.materialName ?? ''}${others.length ? '...' : ''}` : '-';
  });
  /** The tap that opened the list, which is shown beside it. */
  protected readonly tap = signal<Event | undefined>(undefined);

  protected open(tap: Event) {
    // Otherwise the row around it would open the document.
    tap.stopPropagation();
    this.tap.set(tap);
  }
}
