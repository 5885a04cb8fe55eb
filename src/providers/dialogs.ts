import { Injectable, Injector, inject } from '@angular/core';
import type { AlertOptions } from '@ionic/core';
import { CodeLabel } from '@/kit/code-label';
import { LoadingOverlay } from './loading-overlay';

export interface DialogOptions {
  /** "提示" when left out. A question about one of many says here which one. */
  title?: string | null;
  /** The caption of the button that says yes. */
  confirm?: string;
  cancel?: string;
  /** Whether a tap beside the box closes it, which counts as no. */
  backdropDismiss?: boolean;
}

const yesAndNo = (yes = '确定', no = '取消') => [
  { text: no, role: 'cancel' },
  { text: yes, role: 'confirm' },
];

/** The boxes of the app. Their texts are plain text: whatever a server sends is shown, never interpreted. */
@Injectable({ providedIn: 'root' })
export class Dialogs {
  private readonly injector = inject(Injector);
  private readonly overlay = inject(LoadingOverlay);

  /**
   * Tells something, in words of its own where a server refused without any. Gives true when the button was pressed,
   * false when the box was closed in another way.
   */
  alert(
    message: string | null | undefined,
    { title = '提示', confirm = '确定', backdropDismiss = true }: DialogOptions = {},
  ) {
    const text = message || '操作失败，请稍后重试';
    return this.ask(text, title, backdropDismiss, [{ text: confirm, role: 'confirm' }]);
  }

  /** Asks a question. Gives true only for yes. */
  confirm(
    message: string,
    { title = '提示', confirm = '确定', cancel = '取消', backdropDismiss = true }: DialogOptions = {},
  ) {
    return this.ask(message, title, backdropDismiss, yesAndNo(confirm, cancel));
  }

  /** Offers things to choose from at the bottom of the screen. Gives the chosen one, or nothing. */
  async choose<Option extends { label: string }>(options: readonly Option[], title?: string) {
    const { data } = await this.overlay.present<Option>(async () => {
      const { ActionSheetController } = await import('@ionic/angular/action-sheet-controller');
      return this.injector.get(ActionSheetController).create({
        mode: 'md',
        header: title,
        buttons: [
          ...options.map((option) => ({ text: option.label, data: option })),
          { text: '取消', role: 'cancel' },
        ],
      });
    });
    return data;
  }

  /** Offers things to tick. Gives the codes of the ticked ones in the order of the list, or nothing. */
  async tick(options: readonly CodeLabel[], ticked: readonly string[], title: string) {
    const { data, role } = await this.presentAlert<{ values: CodeLabel['code'][] }>({
      header: title,
      inputs: options.map(({ code, label }) => ({
        type: 'checkbox',
        label,
        value: code,
        checked: ticked.includes(String(code)),
      })),
      buttons: yesAndNo(),
    });
    return role === 'confirm' ? data?.values : undefined;
  }

  private async ask(
    message: string,
    header: string | null,
    backdropDismiss: boolean,
    buttons: { text: string; role: string }[],
  ) {
    const { role } = await this.presentAlert({
      header: header ?? '',
      message,
      backdropDismiss,
      buttons,
    }).catch(() => ({
      // The box itself did not come over the network.
      role: confirm(message) ? 'confirm' : 'cancel',
    }));
    return role === 'confirm';
  }

  private presentAlert<Data>(options: AlertOptions) {
    return this.overlay.present<Data>(async () => {
      const { AlertController } = await import('@ionic/angular/alert-controller');
      return this.injector.get(AlertController).create(options);
    });
  }
}
