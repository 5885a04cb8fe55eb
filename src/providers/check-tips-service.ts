import { Injectable, inject } from '@angular/core';
import { AbstractControl } from '@angular/forms';
import { tipOf } from '@/kit/tips';
import { ToastMessageService } from './toast-message-service';

/** Shows what is wrong with a field. The `check-tips` mark beside it may have registered tips of its own. */
@Injectable({ providedIn: 'root' })
export class CheckTipsService {
  private readonly toasts = inject(ToastMessageService);
  private readonly customTips = new WeakMap<AbstractControl, string>();

  setCustomTips(control: AbstractControl, tips: string) {
    this.customTips.set(control, tips);
  }

  showTip(control: AbstractControl, customTips = this.customTips.get(control)) {
    if (control.errors) this.toasts.showInfoString(tipOf(control.errors, customTips));
  }
}
