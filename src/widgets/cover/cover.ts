import { Directive, computed, inject, input, linkedSignal } from '@angular/core';
import { SysConfigs } from '@/kit/sys-configs';

/** Stands in for a picture that a record lacks. */
export const defaultPicture = new URL('assets/park/informationDefualt.svg', document.baseURI).href;

/** The picture that a record is shown with, or the one that stands in where there is none or it cannot be had. */
@Directive({
  selector: 'img[cover]',
  host: { alt: '', loading: 'lazy', '[src]': 'address()', '(error)': 'isBroken.set(true)' },
})
export class Cover {
  readonly cover = input.required<string | null | undefined>();
  private readonly sysConfigs = inject(SysConfigs);
  protected readonly isBroken = linkedSignal({ source: this.cover, computation: () => false });
  protected readonly address = computed(() => {
    const link = this.cover();
    return link && !this.isBroken() ? this.sysConfigs.fileAddress(link) : defaultPicture;
  });
}
