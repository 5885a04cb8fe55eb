import { Pipe, PipeTransform } from '@angular/core';

/** Gives "-" where there is nothing to read; the number 0 stays. */
export const emptyValue = <Value>(value: Value) => (String(value ?? '').trim() ? value : '-');

@Pipe({ name: 'emptyValue' })
export class EmptyValuePipe implements PipeTransform {
  readonly transform = emptyValue;
}
