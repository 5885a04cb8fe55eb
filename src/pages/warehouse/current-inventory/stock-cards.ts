/*
 * Draws a card with two buttons for each record. The lower one always opens the record; the head
 * opens it too, unless records are being selected, when it toggles the choice instead. The choice
 * belongs to the parent and is shared through a two-way binding. Outside of selecting,
 * `aria-pressed` is null, which removes the attribute, so the head is not announced as a toggle.
 */
import { Component, inject, input, model } from '@angular/core';
import { StockRecord } from '@/kit/erp-document';
import { toggled } from '@/kit/toggled';
import { PageStack } from '@/navigation/page-stack';
import { EmptyValuePipe } from '@/pipes/empty-value';
import { Icon } from '@/widgets/icon/icon';
import { LabelRow, LabelRows } from '@/widgets/label-rows/label-rows';

/** Stock records as cards that open them. While records are being selected, a tap on the name selects one. */
@Component({
  selector: 'app-stock-cards',
  imports: [EmptyValuePipe, Icon, LabelRows],
  template: `
    @for (record of records(); track record.id) {
      <div class="card">
        <button
          class="card-head"
          [attr.aria-pressed]="isChoosing() ? isChosen(record) : null"
          (click)="isChoosing() ? toggle(record) : open(record)"
        >
          <h2>{{ record.materialName | emptyValue }}</h2>
          @if (isChoosing()) {
            <app-icon [name]="isChosen(record) ? 'icon-duoxuan' : 'icon-yuanquan'" />
          }
        </button>
        <button (click)="open(record)"><app-label-rows [rows]="rows" [record]="record" /></button>
      </div>
    }
  `,
  styles: `
    button {
      width: 100%;
    }

    /* Reaches up to the edge of the card: next to it a tap opens the record. */
    .card-head {
      margin: calc(-1 * var(--edge)) 0 0;
      padding: var(--edge) 0 6px;
    }

    app-icon {
      color: var(--text-faint);
      font-size: 20px;
    }

    [aria-pressed='true'] > app-icon {
      color: var(--accent);
    }
  `,
})
export class StockCards {
  readonly records = input.required<readonly StockRecord[]>();
  readonly isChoosing = input.required<boolean>();
  /**
   * A model, so that a toggle here reaches the parent and a selection cleared there unmarks the
   * cards.
   */
  readonly chosen = model.required<readonly StockRecord[]>();
  private readonly stack = inject(PageStack);

  /**
   * The material name is left out, as the head of the card shows it.
   */
  protected readonly rows: LabelRow<StockRecord>[] = [
    { label: '仓库名称', key: 'stockName' },
    { label: '物料分类名称', key: 'typeName' },
    { label: '物料编码', key: 'materialCode' },
    { label: '当前库存', key: 'currentNum' },
  ];

  /**
   * Compares ids, not objects: after a refresh the list holds new objects, and a chosen record
   * must still be recognised among them.
   */
  protected isChosen({ id }: StockRecord) {
    return this.chosen().some((record) => record.id === id);
  }

  /**
   * Hands over the whole record, which the view page shows without loading it.
   */
  protected open(data: StockRecord) {
    void this.stack.push('CurrentInventoryViewPage', { data });
  }

  /**
   * Signals compare by identity, so the update has to yield a new array; a change inside the old
   * one would go unnoticed.
   */
  protected toggle(record: StockRecord) {
    this.chosen.update((chosen) => toggled(chosen, record));
  }
}
