import { Injectable, Injector, inject } from '@angular/core';

interface DialogOptions {
  title?: string;
  /** The caption of the button that says yes. */
  confirm?: string;
  cancel?: string;
  /** Whether a tap beside the box closes it, which counts as no. */
  backdropDismiss?: boolean;
}

/** The boxes of the app. Their texts are plain text: whatever a server sends is shown, never interpreted. */
@Injectable({ providedIn: 'root' })
export class Dialogs {
  private readonly injector = inject(Injector);

  /** Tells something. Gives true when the button was pressed, false when the box was closed in another way. */
  alert(message: string, { title = '提示', confirm = '确定', backdropDismiss = true }: DialogOptions = {}) {
    return this.ask(message, title, backdropDismiss, [{ text: confirm, role: 'confirm' }]);
  }

  /** Asks a question. Gives true only for yes. */
  confirm(
    message: string,
    { title = '提示', confirm = '确定', cancel = '取消', backdropDismiss = true }: DialogOptions = {},
  ) {
    return this.ask(message, title, backdropDismiss, [
      { text: cancel, role: 'cancel' },
      { text: confirm, role: 'confirm' },
    ]);
  }

  /** Offers things to choose from at the bottom of the screen. Gives the chosen one, or nothing. */
  async choose<Option extends { label: string }>(options: readonly Option[], title?: string) {
    const { ActionSheetController } = await import('@ionic/angular/action-sheet-controller');
    const sheet = await this.injector.get(ActionSheetController).create({
      header: title,
      buttons: [
        ...options.map((option) => ({ text: option.label, data: option })),
        { text: '取消', role: 'cancel' },
      ],
    });
    await sheet.present();
    return (await sheet.onDidDismiss<Option>()).data;
  }

  private async ask(
    message: string,
    header: string,
    backdropDismiss: boolean,
    buttons: { text: string; role: string }[],
  ) {
    const { AlertController } = await import('@ionic/angular/alert-controller');
    const alert = await this.injector
      .get(AlertController)
      .create({ header, message, backdropDismiss, buttons });
    await alert.present();
    return (await alert.onDidDismiss()).role === 'confirm';
  }
}
