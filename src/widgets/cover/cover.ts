import { Directive, computed, inject, input, linkedSignal } from '@angular/core';
import { SysConfigs } from '@/kit/sys-configs';

/** The picture that a record is shown with. A drawn one stands in where there is none or it cannot be had. */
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
    return link && !this.isBroken()
      ? this.sysConfigs.fileAddress(link)
      : 'assets/park/informationDefualt.svg';
  });
}
