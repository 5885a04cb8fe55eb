/*
 * Writes 2.5 with two decimals as "2.50"; null and undefined become empty.
 */
import { Pipe, PipeTransform } from '@angular/core';

@Pipe({ name: 'fixedDecimals' })
export class FixedDecimalsPipe implements PipeTransform {
  transform(value: number | string | null | undefined, decimals: number) {
    return value == null ? '' : Number(value).toFixed(decimals);
  }
}
