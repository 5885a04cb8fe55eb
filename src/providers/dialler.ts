import { Injectable, inject } from '@angular/core';
import { Dialogs } from './dialogs';

@Injectable({ providedIn: 'root' })
export class Dialler {
  private readonly dialogs = inject(Dialogs);

  /** Opens the phone's dialler with the number; the person starts the call. */
  dial(number: string) {
    location.href = `tel:${number}`;
  }

  async askAndDial(number: string) {
    if (await this.dialogs.confirm(`确定拨打${number}手机号吗？`)) this.dial(number);
  }
}
