/*
 * Makes moneyText usable in templates, with its own parameters unchanged.
 */
import { Pipe, PipeTransform } from '@angular/core';
import { moneyText } from '@/kit/money';

@Pipe({ name: 'moneyText' })
export class MoneyTextPipe implements PipeTransform {
  readonly transform = moneyText;
}
