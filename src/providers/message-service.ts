import { HttpClient } from '@angular/common/http';
import { Injectable, computed, inject, linkedSignal } from '@angular/core';
import { AttachmentRecord } from '@/kit/attachment';
import { ListFilter, ListReply, ReplyEnvelope, silent, successful } from '@/kit/replies';
import { SysConfigs } from '@/kit/sys-configs';
import { AppConfigService } from './app-config-service';

export interface UserMessage {
  id: string;
  msgContent: string;
  sendDate: string | number;
  markRead: boolean;
  /** The record that the message is about. */
  businessObjId: string;
  /** "SYSNOTICE" or "parkActivityNotice"; of other kinds there is no more to read. */
  businessObjType: string;
}

/** The person's notifications, and how many of them are unread. */
@Injectable({ providedIn: 'root' })
export class MessageService {
  private readonly http = inject(HttpClient);
  private readonly portal = inject(SysConfigs).SERVER_PORTAL;
  private readonly appConfig = inject(AppConfigService);
  private readonly userId = computed(() => this.appConfig.user().id);

  /** The unread count as the server last gave it; it goes with the person whose it is. */
  readonly waitTaskLength = linkedSignal({ source: this.userId, computation: () => 0 });
  /** The count as a badge shows it; empty when there is nothing to show. */
  readonly badge = computed(() => {
    const count = this.waitTaskLength();
    return count > 99 ? '99+' : count > 0 ? String(count) : '';
  });

  refreshBadge() {
    this.getNoReadNum()
      .pipe(successful())
      .subscribe((count) => this.waitTaskLength.set(count ?? 0));
  }

  getNoReadNum() {
    return this.http.get<ReplyEnvelope<number>>(`${this.portal}userMsg/getNoReadNum`, silent);
  }

  getNoReadList(filter: ListFilter) {
    return this.http.post<ReplyEnvelope<ListReply<UserMessage>>>(`${this.portal}userMsg/list`, filter);
  }

  getReadList(filter: ListFilter, silently: boolean) {
    return this.http.post<ReplyEnvelope<ListReply<UserMessage>>>(
      `${this.portal}userMsg/list`,
      filter,
      silently ? silent : {},
    );
  }

  setRead(msgId: string) {
    return this.http.get<ReplyEnvelope<UserMessage>>(`${this.portal}userMsg/readMsg`, { params: { msgId } });
  }

  readMsgAll() {
    return this.http.get<ReplyEnvelope<boolean>>(`${this.portal}userMsg/readMsgAll`);
  }

  getMessageDetail(id: string) {
    return this.http.post<
      ReplyEnvelope<{ bodyContent?: string; appendixAttachmentView?: AttachmentRecord[] }>
    >(`${this.portal}basic/getObjs`, { id });
  }

  parkActivityNotice(id: string) {
    return this.http.get<ReplyEnvelope<{ content?: string; appendixAttachmentView?: AttachmentRecord[] }>>(
      `${this.portal}parkActivityNotice/get`,
      { params: { id } },
    );
  }
}
