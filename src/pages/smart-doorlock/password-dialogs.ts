import { Injectable, inject } from '@angular/core';
import { EMPTY, Observable, of, switchMap } from 'rxjs';
import { ReplyEnvelope } from '@/kit/replies';
import { WeChat } from '@/platform/wechat';
import { Dialogs } from '@/providers/dialogs';
import { passwordText } from './lock-password';
import { LockPassword, LockUser, SavedPassword } from './smart-doorlock.service';

/** What the pages about lock passwords tell and ask alike. */
@Injectable({ providedIn: 'root' })
export class PasswordDialogs {
  private readonly dialogs = inject(Dialogs);
  private readonly weChat = inject(WeChat);

  tell(message: string) {
    return this.dialogs.alert(message, { title: '温馨提示', confirm: 'OK' });
  }

  /** Passes on the password that the server has accepted or found. Of a refusal the person is told. */
  readonly accepted = (replies: Observable<ReplyEnvelope<SavedPassword>>) =>
    replies.pipe(
      switchMap(({ status, message = '', object }): Observable<LockUser> => {
        if (status === 0 && object && object !== '1' && object !== 1) return of(object);
        void this.tell(status === 0 ? '该密码已存在，请重新生成密码' : message);
        return EMPTY;
      }),
    );

  /** Passes a password from a list on to a chat. */
  async share(password: LockPassword, isNb: boolean) {
    const outcome = await this.shareToChat(password, isNb, '转发成功', '失败: ');
    if (outcome) await this.tell(outcome);
  }

  /** Says that a password was made, and offers to pass it on. Gives false when the person is done with the form. */
  async offerToShare(message: string, password: LockPassword, isNb: boolean) {
    if (!(await this.dialogs.confirm(message, { cancel: '确定', confirm: '转发' }))) return false;
    const outcome = await this.shareToChat(password, isNb, 'Success', 'Failed: ');
    if (outcome) alert(outcome);
    return true;
  }

  private async shareToChat(password: LockPassword, isNb: boolean, success: string, failure: string) {
    if (!this.weChat.isAvailable) return void this.tell('当前不可分享内容到微信');
    try {
      await this.weChat.share({ text: passwordText(password, isNb) });
      return success;
    } catch (fault) {
      return failure + (fault instanceof Error ? fault.message : String(fault));
    }
  }
}
