/*
 * Turns a list of row descriptions into form lines, looking up the control for each row by its key
 * in the given form group.
 */
import { Component, input } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { Field, FieldRow } from './field';

export type { FieldRow } from './field';

/** The lines of a form, in the order of its rows. */
@Component({
  selector: 'app-field-rows',
  imports: [Field],
  template: `
    @for (row of rows(); track row.key) {
      <app-field [control]="controlOf(row)" [row]="row" />
    }
  `,
  styles: `
    :host {
      display: block;
      padding-block: 0;
    }
  `,
})
export class FieldRows {
  readonly form = input.required<FormGroup>();
  /**
   * Keys must be unique, as the lines are tracked by them. With the default type parameter of
   * `FieldRow` a key is any string, so the compiler does not compare it with the form; `controlOf`
   * does that when the line is rendered.
   */
  readonly rows = input.required<readonly FieldRow[]>();

  /**
   * `get` returns null for an unknown key and may also return a nested group or array. Both are
   * refused here, so a mistyped key stops the rendering with its name in the message instead of
   * passing a line something it cannot edit. A dot in a key is read as a path into nested groups.
   */
  protected controlOf({ key }: FieldRow) {
    const control = this.form().get(key);
    if (!(control instanceof FormControl)) throw new Error(`The form has no field "${key}".`);
    return control;
  }
}
