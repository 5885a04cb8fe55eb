import { Directive, computed, inject, input } from '@angular/core';
import { SysConfigs } from '@/kit/sys-configs';
import { WebBrowser } from '@/platform/web-browser';

/** Shows HTML from a server. Its links open beside the app, never in place of it. */
@Directive({
  selector: '[serverHtml]',
  host: { class: 'rich-text', '[innerHTML]': 'html()', '(click)': 'follow($event)' },
})
export class ServerHtml {
  readonly serverHtml = input.required<string | null | undefined>();
  private readonly root = inject(SysConfigs).SERVER_HOST;
  private readonly browser = inject(WebBrowser);

  /** Relative addresses belong to the server: on a phone they would lead into the app itself. */
  protected readonly html = computed(() => {
    const text = `<base href="${this.root}">${this.serverHtml() ?? ''}`;
    const { body, images, links } = new DOMParser().parseFromString(text, 'text/html');
    for (const picture of images) picture.setAttribute('src', picture.src);
    for (const link of links)
      if (!link.getAttribute('href')?.startsWith('#')) link.setAttribute('href', link.href);
    return body.innerHTML;
  });

  protected follow(tap: Event) {
    const address = tap.target instanceof Element && tap.target.closest('[href]')?.getAttribute('href');
    if (!address) return;
    tap.preventDefault();
    this.browser.open(address);
  }
}
