/*
 * Makes codeToLabel usable in templates, with its own parameters unchanged.
 */
import { Pipe, PipeTransform } from '@angular/core';
import { codeToLabel } from '@/kit/code-label';

@Pipe({ name: 'codeToLabel' })
export class CodeToLabelPipe implements PipeTransform {
  readonly transform = codeToLabel;
}
