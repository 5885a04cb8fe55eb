import { Pipe, PipeTransform } from '@angular/core';

/** Shows "-" where there is nothing to read; the number 0 stays. */
@Pipe({ name: 'emptyValue' })
export class EmptyValuePipe implements PipeTransform {
  transform<Value>(value: Value) {
    return String(value ?? '').trim() ? value : '-';
  }
}
