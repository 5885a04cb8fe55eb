import { Component, computed, input } from '@angular/core';

/** One of the line icons under `assets/icons`, as large and as dark as the text around it. */
@Component({
  selector: 'app-icon',
  template: '',
  host: { 'aria-hidden': 'true', '[style.--icon]': 'picture()' },
  styles: `
    :host {
      display: inline-block;
      flex: none;
      width: 1.25em;
      height: 1.25em;
      background: currentColor;
      mask: var(--icon) center / contain no-repeat;
      vertical-align: -0.25em;
    }
  `,
})
export class Icon {
  readonly name = input.required<string>();
  protected readonly picture = computed(() => `url("assets/icons/${this.name()}.svg")`);
}
