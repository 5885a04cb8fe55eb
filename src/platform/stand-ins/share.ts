/*
 * Stands in for sharing to WeChat: a sheet shows the message, and cancelling it makes the call
 * fail.
 */
import { Injector } from '@angular/core';
import type { WeChatMessage } from '../wechat';
import { openSheet } from './sheet';

/** Shows what would be shared. */
export async function share(injector: Injector, message: WeChatMessage, scene: 'chat' | 'timeline') {
  const { text, title, description, link, picture, thumbnail }: Partial<Record<string, string>> = message;
  const shared = await openSheet(injector, {
    heading: scene === 'chat' ? '发送给微信朋友' : '分享到微信朋友圈',
    lines: [text, title, description, link].filter((line) => line !== undefined),
    picture: picture ?? thumbnail,
    confirm: '分享',
  });
  // Confirming gives an empty text, as no question is asked, so the check is for undefined and not
  // for falsiness.
  if (shared === undefined) throw new Error('已取消分享');
}
