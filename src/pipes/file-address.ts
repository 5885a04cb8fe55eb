import { Pipe, PipeTransform, inject } from '@angular/core';
import { SysConfigs } from '@/kit/sys-configs';

/** Where a picture or another file of a record is found. Data URLs stay as they are. */
@Pipe({ name: 'fileAddress' })
export class FileAddressPipe implements PipeTransform {
  private readonly sysConfigs = inject(SysConfigs);

  transform(link: string | null | undefined) {
    return link ? this.sysConfigs.fileAddress(link) : '';
  }
}
