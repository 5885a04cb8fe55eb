import { Component, input, output, signal } from '@angular/core';
import { IonFooter } from '@ionic/angular/ion-footer';
import { FilterMap } from '@/kit/replies';
import { Icon } from '@/widgets/icon/icon';
import { LabelRows } from '@/widgets/label-rows/label-rows';
import { ListContent } from '@/widgets/list-content/list-content';
import { PageHeader } from '@/widgets/page-header/page-header';
import { SearchField } from '@/widgets/search-field/search-field';
import { FilterButton } from '../filter-button/filter-button';
import { Picker } from './picker';

/**
 * A modal page in which one row of a list is picked. "确定" emits the marked row, or an empty record while none is
 * marked. The content between the tags goes into the title bar.
 */
@Component({
  selector: 'app-list-picker',
  imports: [FilterButton, Icon, IonFooter, LabelRows, ListContent, PageHeader, SearchField],
  templateUrl: './list-picker.html',
  styleUrl: './list-picker.scss',
})
export class ListPicker<Row extends object, Fields extends object> {
  readonly pageTitle = input.required<string>();
  readonly picker = input.required<Picker<Row, Fields>>();
  readonly confirm = output<Partial<Row>>();

  /** Rows that are loaded again are folded. */
  protected readonly unfolded = signal<readonly Row[]>([]);

  protected textOf(key: keyof Fields & string) {
    return String(this.picker().list.filter()[key] ?? '');
  }

  protected searchFor(key: keyof Fields & string, text: string) {
    const fields: FilterMap<Fields> = {};
    this.picker().list.narrow({ ...fields, [key]: text });
  }

  protected toggle(row: Row) {
    this.unfolded.update((rows) =>
      rows.includes(row) ? rows.filter((other) => other !== row) : [...rows, row],
    );
  }
}
