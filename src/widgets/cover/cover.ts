import { Directive, computed, inject, input, linkedSignal } from '@angular/core';
import { SysConfigs } from '@/kit/sys-configs';

/** Shown for records without a picture. */
export const defaultPicture = new URL('assets/park/informationDefualt.svg', document.baseURI).href;

/** The picture of a record, or the default one where there is none or it cannot be loaded. */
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
