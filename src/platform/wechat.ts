import { Injectable, Injector, inject } from '@angular/core';
import { Capacitor, registerPlugin } from '@capacitor/core';
import { Device } from './device';

/** A plain text, a card that leads to a web page, or a picture, each picture by its address or as a data URL. */
export type WeChatMessage =
  | { text: string }
  | { title: string; description: string; thumbnail: string; link: string }
  | { picture: string; thumbnail: string };
export type WebCard = Extract<WeChatMessage, { link: string }>;

interface WeChatPlugin {
  isInstalled(): Promise<{ installed: boolean }>;
  share(message: WeChatMessage & { scene: 'chat' | 'timeline' }): Promise<void>;
}

/** Shares texts, pictures and links on WeChat. */
@Injectable({ providedIn: 'root' })
export class WeChat {
  private readonly device = inject(Device);
  private readonly injector = inject(Injector);
  private readonly plugin = registerPlugin<WeChatPlugin>('WeChat');

  /** Whether this shell can share to WeChat at all. */
  readonly isAvailable = !this.device.isNative || Capacitor.isPluginAvailable('WeChat');

  async isInstalled() {
    return !this.device.isNative || (await this.plugin.isInstalled()).installed;
  }

  /** Shares to a chat or to the timeline. Fails with an error whose message can be shown to the person. */
  async share(message: WeChatMessage, scene: 'chat' | 'timeline' = 'chat') {
    if (!this.isAvailable) throw new Error('当前不可分享内容到微信');
    if (this.device.isNative) await this.plugin.share({ ...message, scene });
    else await (await import('./stand-ins/share')).share(this.injector, message, scene);
  }
}
