import { Directive, computed, inject, input } from '@angular/core';
import { SysConfigs } from '@/kit/sys-configs';
import { WebBrowser } from '@/platform/web-browser';

/** Shows HTML from a server. Its links open in a browser, never in place of the app. */
@Directive({
  selector: '[serverHtml]',
  host: { class: 'rich-text', '[innerHTML]': 'html()', '(click)': 'follow($event)' },
})
export class ServerHtml {
  readonly serverHtml = input.required<string | null | undefined>();
  private readonly sysConfigs = inject(SysConfigs);
  private readonly browser = inject(WebBrowser);

  /** Relative addresses belong to the server: on a phone they would lead into the app itself. */
  protected readonly html = computed(() => {
    const { body } = new DOMParser().parseFromString(this.serverHtml() ?? '', 'text/html');
    for (const name of ['src', 'href'])
      for (const element of body.querySelectorAll(`[${name}]`)) {
        const address = element.getAttribute(name) ?? '';
        if (address && !address.startsWith('#'))
          element.setAttribute(name, this.sysConfigs.fileAddress(address));
      }
    return body.innerHTML;
  });

  protected follow(tap: Event) {
    const address = tap.target instanceof Element && tap.target.closest('[href]')?.getAttribute('href');
    if (!address) return;
    tap.preventDefault();
    this.browser.open(address);
  }
}
