import { Pipe, PipeTransform } from '@angular/core';

/** Returns "-" for a missing or blank value; the number 0 stays. */
export const emptyValue = <Value>(value: Value) => (String(value ?? '').trim() ? value : '-');

@Pipe({ name: 'emptyValue' })
export class EmptyValuePipe implements PipeTransform {
  readonly transform = emptyValue;
}
