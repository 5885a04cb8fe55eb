import { Injectable, Injector, inject } from '@angular/core';
import type { ActionSheetButton, AlertOptions, OverlayEventDetail } from '@ionic/core';
import { CodeLabel } from '@/kit/code-label';
import { LoadingOverlay } from './loading-overlay';

export interface DialogOptions {
  /** "提示" when left out. A question about one of several records names the record here. */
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

const boxes = () => import('@ionic/angular/alert-controller');

/** The app's alerts and sheets. Their texts are plain text: HTML from a server is shown as it is written. */
@Injectable({ providedIn: 'root' })
export class Dialogs {
  private readonly injector = inject(Injector);
  private readonly overlay = inject(LoadingOverlay);

  /**
   * Shows a message; without one, it says that the action has failed, since some servers refuse without a reason.
   * Returns true when the button was pressed, false when the alert was closed in another way.
   */
  alert(
    message: string | null | undefined,
    { title = '提示', confirm = '确定', backdropDismiss = true }: DialogOptions = {},
  ) {
    return this.ask(message, title, backdropDismiss, [{ text: confirm, role: 'confirm' }]);
  }

  /** Asks a question, or shows a message with the same two buttons. Returns true only for yes. */
  confirm(
    message: string | null | undefined,
    { title = '提示', confirm = '确定', cancel = '取消', backdropDismiss = true }: DialogOptions = {},
  ) {
    return this.ask(message, title, backdropDismiss, yesAndNo(confirm, cancel));
  }

  /** Offers options in a sheet at the bottom of the screen. Returns the chosen one, or nothing. */
  async choose<Option extends { label: string }>(options: readonly Option[], title?: string) {
    const { data } = await this.offer<Option>(
      options.map((option) => ({ text: option.label, data: option })),
      title,
    );
    return data;
  }

  /** Opens a sheet with these buttons at the bottom of the screen, and returns its result. */
  async offer<Data>(buttons: ActionSheetButton<Data>[], header?: string): Promise<OverlayEventDetail<Data>> {
    const code = await this.loadCode(() => import('@ionic/angular/action-sheet-controller'));
    if (!code) return {};
    return this.overlay.present<Data>(() =>
      this.injector.get(code.ActionSheetController).create({
        mode: 'md',
        header,
        buttons: [...buttons, { text: '取消', role: 'cancel' }],
      }),
    );
  }

  /** Offers options to tick. Returns the codes of the ticked ones in the order of the list, or nothing. */
  async tick(options: readonly CodeLabel[], ticked: readonly string[], title: string) {
    if (!(await this.loadCode(boxes))) return undefined;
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

  /**
   * Loads code by `import()`, and shows an alert when the network is down. Most browsers never request a file again
   * that failed once: then the app has to restart. `address` is the page that it opens after that.
   */
  async loadCode<Code>(start: () => Promise<Code>, address?: string) {
    const uncover = this.overlay.cover();
    try {
      return await start();
    } catch {
      const isOnline = await fetch(location.pathname, { cache: 'no-store' }).then(
        ({ ok }) => ok,
        () => false,
      );
      if (isOnline) return await start().catch(() => void this.startAnew(address));
      void this.alert('网络异常，请检查手机网络设置');
      return undefined;
    } finally {
      uncover();
    }
  }

  /** Asks first, since a restart loses what was typed. */
  private async startAnew(address?: string) {
    if (!(await this.confirm('需要重启应用后才能继续，未保存的内容将会丢失。是否现在重启？'))) return;
    if (address) history.replaceState(undefined, '', address);
    location.reload();
  }

  private async ask(
    words: string | null | undefined,
    header: string | null,
    backdropDismiss: boolean,
    buttons: { text: string; role: string }[],
  ) {
    const message = words || '操作失败，请稍后重试';
    const { role } = await this.presentAlert({
      header: header ?? '',
      message,
      backdropDismiss,
      buttons,
    }).catch(() => ({
      // The code of the alert could not be loaded: the browser's own takes its place.
      role: confirm(message) ? 'confirm' : 'cancel',
    }));
    return role === 'confirm';
  }

  private presentAlert<Data>(options: AlertOptions) {
    return this.overlay.present<Data>(async () => {
      const { AlertController } = await boxes();
      return this.injector.get(AlertController).create(options);
    });
  }
}
