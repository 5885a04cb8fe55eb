import { Injectable, inject } from '@angular/core';
import { Dialogs } from './dialogs';

@Injectable({ providedIn: 'root' })
export class Dialler {
  private readonly dialogs = inject(Dialogs);

  /** Hands a number to the phone, which leaves it to the person to call. */
  dial(number: string) {
    location.href = `tel:${number}`;
  }

  async askAndDial(number: string) {
    if (await this.dialogs.confirm(`确定拨打${number}手机号吗？`)) this.dial(number);
  }
}
