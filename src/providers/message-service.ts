import { Injectable, computed, inject, linkedSignal } from '@angular/core';
import { AttachmentRecord } from '@/kit/attachment';
import { ListFilter, silent, successful } from '@/kit/replies';
import { AppConfigService } from './app-config-service';
import { ServerCalls } from './server-calls';

export interface UserMessage {
  id: string;
  msgContent: string;
  sendDate: string | number;
  markRead: boolean;
  /** The record that the message is about. */
  businessObjId: string;
  /** "SYSNOTICE" or "parkActivityNotice"; messages of other kinds have no further text. */
  businessObjType: string;
}

/** The person's notifications, and how many of them are unread. */
@Injectable({ providedIn: 'root' })
export class MessageService {
  private readonly portal = new ServerCalls('SERVER_PORTAL');
  private readonly appConfig = inject(AppConfigService);
  private readonly userId = computed(() => this.appConfig.user().id);

  /** The unread count of the last reply; 0 as soon as somebody else signs in. */
  readonly waitTaskLength = linkedSignal({ source: this.userId, computation: () => 0 });
  /** The count as a badge shows it; empty when there is nothing to show. */
  readonly badge = computed(() => {
    const count = this.waitTaskLength();
    return count > 99 ? '99+' : count > 0 ? String(count) : '';
  });

  refreshBadge() {
    this.getNoReadNum()
      .pipe(successful)
      .subscribe((count) => this.waitTaskLength.set(count ?? 0));
  }

  getNoReadNum() {
    return this.portal.get<number>('userMsg/getNoReadNum', {}, silent);
  }

  list(filter: ListFilter) {
    return this.portal.postRows<UserMessage>('userMsg/list', filter);
  }

  /** Returns a message and marks it as read. No `change`, as in `readMsgAll`: repeating it does no harm. */
  setRead(msgId: string) {
    return this.portal.get<UserMessage>('userMsg/readMsg', { msgId });
  }

  readMsgAll() {
    return this.portal.get<boolean>('userMsg/readMsgAll');
  }

  getMessageDetail(id: string) {
    return this.portal.post<{
      bodyContent?: string | null;
      appendixAttachmentView?: AttachmentRecord[] | null;
    }>('basic/getObjs', { id });
  }

  parkActivityNotice(id: string) {
    return this.portal.get<{ content?: string | null; appendixAttachmentView?: AttachmentRecord[] | null }>(
      'parkActivityNotice/get',
      { id },
    );
  }
}
