import { Injectable, inject } from '@angular/core';
import { Observable, firstValueFrom } from 'rxjs';
import { WeChat, WebCard } from '@/platform/wechat';
import { Dialogs } from './dialogs';

const targets = { chat: '微信朋友', timeline: '微信朋友圈' };
type Scene = keyof typeof targets;

/** Lets the person share a web page on WeChat. */
@Injectable({ providedIn: 'root' })
export class WeChatSharing {
  private readonly weChat = inject(WeChat);
  private readonly dialogs = inject(Dialogs);

  /**
   * Asks with whom to share. The sheet stays open until the person closes it, so that several can be chosen. Each
   * choice subscribes to `card` again.
   */
  async offer(card: Observable<WebCard>, scenes: readonly Scene[] = ['chat', 'timeline']) {
    await this.dialogs.offer(
      scenes.map((scene) => ({
        text: targets[scene],
        handler: () => {
          void this.share(card, scene);
          return false;
        },
      })),
    );
  }

  /** WeChat itself shows the outcome. */
  private async share(card: Observable<WebCard>, scene: Scene) {
    if (!this.weChat.isAvailable) return void this.dialogs.confirm('当前不可分享内容到微信');
    try {
      if (!(await this.weChat.isInstalled()))
        return void this.dialogs.confirm('当前设备未安装微信，请先下载安装微信');
      const message = await firstValueFrom(card, { defaultValue: undefined });
      if (message) await this.weChat.share(message, scene);
    } catch {
      // Not shared: the person has cancelled, or has seen the reason.
    }
  }
}
