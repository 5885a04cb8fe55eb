import { Injectable, inject } from '@angular/core';
import { AppLauncher } from '@/platform/app-launcher';
import { Dialogs } from './dialogs';

/** Hands payments over to the Alipay app on this phone. */
@Injectable({ providedIn: 'root' })
export class Alipay {
  private readonly apps = inject(AppLauncher);
  private readonly dialogs = inject(Dialogs);

  /** Returns whether Alipay has opened with the payment code. If not, an alert shows the reason. */
  async open(code: string) {
    if (!this.apps.isAvailable) {
      await this.dialogs.confirm('当前不可使用支付功能');
      return false;
    }
    try {
      // Alipay expects the code as it was issued, unencoded.
      const link = `alipayqr://platformapi/startapp?saId=10000007&qrcode=${code}`;
      await this.apps.start(link, 'com.eg.android.AlipayGphone');
      return true;
    } catch {
      await this.dialogs.confirm('支付宝应用打开错误，请检查支付宝应用程序是否已安装或者重新下载！');
      return false;
    }
  }
}
