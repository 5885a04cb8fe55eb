/*
 * Shows short messages in an Ionic toast, whose code is loaded when a message is first shown.
 * Callers do not wait: the public methods start the work and return at once.
 */
import { Injectable, Injector, inject } from '@angular/core';

const MessageCatalogue = {
  C00002: '保存成功。',
  '00153': '短信验证码已发送，请注意查收',
  '00428': '无此用户！可用此用户名新建账号.',
  '00429': '该用户已是公司员工，无法关联！',
  '00503': '退费金额为0,无需申请退费',
};

/** Short outcomes, shown for two seconds. There is one at a time: a newer one takes the older one's place. */
@Injectable({ providedIn: 'root' })
export class ToastMessageService {
  private readonly injector = inject(Injector);
  private shown?: HTMLIonToastElement;

  showInfo(code: keyof typeof MessageCatalogue) {
    this.showInfoString(MessageCatalogue[code]);
  }

  showInfoString(message: string, position: 'top' | 'middle' | 'bottom' = 'middle') {
    void this.show(message, position);
  }

  private async show(message: string, position: 'top' | 'middle' | 'bottom') {
    const code = await import('@ionic/angular/toast-controller').catch(() => undefined);
    // Without the toast code, for instance when loading it failed, the message still appears, as a
    // browser alert.
    if (!code) return alert(message);
    const toast = await this.injector.get(code.ToastController).create({ message, position, duration: 2000 });
    // Runs once the new toast has been created, so the older one is not taken down early.
    void this.shown?.dismiss();
    this.shown = toast;
    await toast.present();
  }
}
