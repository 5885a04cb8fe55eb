/*
 * Switches between a view of one parcel and a form that edits it. The edit action sets `isEdited`,
 * the form loads its record through `loaded`, `save` writes the entered values to `parcel`, and
 * `close`, handed over as `saved`, returns to the view. Both sides share the `parcel` signal, so
 * the view shows what was saved.
 */
import { Component, inject, signal } from '@angular/core';
import { NonNullableFormBuilder } from '@angular/forms';
import { EMPTY, defer, of } from 'rxjs';
import { CustomValidators } from '@/kit/custom-validators';
import { Loaded } from '@/kit/loaded';
import { FieldRow } from '@/widgets/field-rows/field-rows';
import { LabelRow } from '@/widgets/label-rows/label-rows';
import { PageHeader } from '@/widgets/page-header/page-header';
import { RecordForm } from '@/widgets/record-form/record-form';
import { RecordView } from '@/widgets/record-view/record-view';

interface Parcel {
  sender: string;
  place: string;
}

/** A record and, in its menu, the form that changes it. The form's record only loads at the second try. */
@Component({
  selector: 'page-records',
  imports: [PageHeader, RecordForm, RecordView],
  template: `
    @if (isEdited()) {
      <ion-header pageTitle="编辑" />
      <app-record-form [cards]="cards" [form]="form" [record]="loaded" [save]="save" [saved]="close" />
    } @else {
      <app-record-view [record]="parcel()" [rows]="rows" [actions]="actions" />
    }
  `,
})
export class RecordsExhibit {
  protected readonly isEdited = signal(false);
  protected readonly parcel = signal<Parcel>({ sender: '杭州云帆信息技术有限公司滨江分公司', place: '' });
  protected readonly rows: LabelRow<Parcel>[] = [
    { label: '寄件人', key: 'sender' },
    { label: '存放位置', key: 'place' },
  ];
  protected readonly actions = [{ label: '编辑', act: () => this.isEdited.set(true) }];

  /**
   * The non-nullable builder keeps the values strings, which lets `save` store them as a `Parcel`.
   * `place` starts empty in the parcel, so `required` refuses the form until it is filled in.
   */
  protected readonly form = inject(NonNullableFormBuilder).group({
    sender: ['', CustomValidators.required],
    place: ['', CustomValidators.required],
  });
  protected readonly cards: FieldRow<Parcel>[][] = [
    [
      { key: 'sender', label: '寄件人' },
      { key: 'place', label: '存放位置' },
    ],
  ];
  private tries = 0;
  /**
   * The counter is compared before it is raised: the first call sees 0 and completes without a
   * record, later ones see 1 or more and emit the parcel as it is at that moment.
   */
  protected readonly loaded = new Loaded(() => (this.tries++ ? of(this.parcel()) : EMPTY));
  /**
   * `defer` puts off reading the form and writing the parcel until something subscribes; calling
   * `save` alone changes nothing.
   */
  protected readonly save = () =>
    defer(() => {
      this.parcel.set(this.form.getRawValue());
      // `as const` keeps the status the literal type 0 instead of widening it to number.
      return of({ status: 0, object: undefined, changes: true } as const);
    });
  protected readonly close = () => this.isEdited.set(false);
}
