/*
 * Makes dateText usable in templates, with its own parameters unchanged.
 */
import { Pipe, PipeTransform } from '@angular/core';
import { dateText } from '@/kit/dates';

@Pipe({ name: 'dateText' })
export class DateTextPipe implements PipeTransform {
  readonly transform = dateText;
}
