import { Component, computed, inject, input } from '@angular/core';
import { DomSanitizer } from '@angular/platform-browser';
import { IconName, drawings } from './drawings';

let icons = 0;

/** One of the line icons, in the size and colour of the text around it. */
@Component({
  selector: 'app-icon',
  template: '',
  host: { 'aria-hidden': 'true', '[innerHTML]': 'picture()' },
  styles: `
    :host {
      display: inline-flex;
      flex: none;
      width: 1.25em;
      height: 1.25em;
      fill: none;
      stroke: currentColor;
      stroke-width: 1.8;
      stroke-linecap: round;
      stroke-linejoin: round;
      vertical-align: -0.25em;
    }
  `,
})
export class Icon {
  readonly name = input.required<IconName>();
  private readonly sanitizer = inject(DomSanitizer);
  private readonly cut = `cut-${++icons}`;
  protected readonly picture = computed(() => {
    // Mask ids have to be unique in the document, and a mask in a hidden element has no effect.
    const drawing = drawings[this.name()].replace(/\bcut\b/g, this.cut);
    return this.sanitizer.bypassSecurityTrustHtml(`<svg viewBox="0 0 24 24">${drawing}</svg>`);
  });
}
