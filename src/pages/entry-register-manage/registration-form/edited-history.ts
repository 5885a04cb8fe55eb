/*
 * Keeps the rows of one history while a registration is edited, from a blank or stored start to
 * the check before saving. `fill` replaces the first blank row by the stored ones, and `objection`
 * judges the rows in their order and stops at the first fault. One set of controls serves both the
 * editing of a row and the tip about it, so a tip names a field by the label it has in the editor.
 */
import { inject, signal } from '@angular/core';
import { SearchControl, editRow } from '@/components/search-content/search-control';
import { listOf } from '@/kit/code-label';
import { rowsIn } from '@/kit/replies';
import { callFor } from '@/kit/tips';
import { PageStack } from '@/navigation/page-stack';
import { LabelRow } from '@/widgets/label-rows/label-rows';
import { HistoryRow, Registration } from '../entry-register.service';
import { History } from '../histories';
import { missingField, storedFields } from '../registration-fields';

/** One of the lists in the form of a registration. */
export class EditedHistory {
  private readonly stack = inject(PageStack);
  readonly rows = signal<readonly HistoryRow[]>([]);
  /** The removed rows, which the server deletes with the next save. */
  readonly removed: HistoryRow[] = [];
  readonly labelRows: LabelRow<HistoryRow>[];

  constructor(readonly history: History) {
    this.labelRows = [...history.rows, ...history.folded];
    this.rows.set([history.newRow]);
  }

  fill(registration: Registration) {
    const { list, newRow } = this.history;
    const stored = rowsIn(registration[list]).map((row) => ({
      ...storedFields(newRow, row),
      defag: 2,
    }));
    this.rows.set(stored.length ? stored : [newRow]);
  }

  readonly edit = (row: HistoryRow) => editRow(this.stack, this.controls(), row);

  readonly add = async () => ({ ...this.history.newRow, ...(await this.edit(this.history.newRow)) });

  /** The tip for the first incomplete row; undefined when all rows are complete. */
  objection() {
    for (const row of this.rows()) {
      const missing = missingField(row, this.history.required);
      // A complete row gives undefined, which matches no control as each has a key, so the loop
      // goes on.
      const control = this.controls().find((each) => 'key' in each && each.key === missing);
      const call = control && callFor({ label: control.text, pick: control.type !== 'text' });
      if (call) return `${this.history.caption}：${call}`;
    }
    return undefined;
  }

  private controls() {
    // The order comes from `newRow`, not from the labels. A field without a labelled row gets no
    // control.
    return Object.keys(this.history.newRow).flatMap((name): SearchControl<HistoryRow>[] => {
      const row = this.labelRows.find(({ key }) => key === name);
      if (!row?.key) return [];
      const { label: text, key, codes } = row;
      if (key === 'startTime') return [{ type: key, key, text }];
      if (key === 'endTime') return [{ type: key, key, text }];
      return [
        codes ? { type: 'selectonly', key, text, options: listOf(codes) ?? [] } : { type: 'text', key, text },
      ];
    });
  }
}
