import { Pipe, PipeTransform } from '@angular/core';
import { Amount } from '@/kit/money';
import { emptyValue } from './empty-value';

/** A sum as the server writes it, with its sign or unit: "¥88.5", "88.5元", and "¥-" where there is none. */
export const sumText = (amount: Amount, sign: '¥' | '￥' | '元') =>
  sign === '元' ? `${emptyValue(amount)}元` : `${sign}${emptyValue(amount)}`;

@Pipe({ name: 'sum' })
export class SumPipe implements PipeTransform {
  readonly transform = sumText;
}
