import { Injectable, inject } from '@angular/core';
import { EMPTY, Observable, of, switchMap } from 'rxjs';
import { Outcome } from '@/kit/replies';
import { WeChat } from '@/platform/wechat';
import { accepted, answered } from '@/providers/accepted';
import { Dialogs } from '@/providers/dialogs';
import { SharedPassword, passwordText } from './lock-password';
import { LockUser, SavedPassword } from './smart-doorlock.service';

const box = { title: '温馨提示', confirm: 'OK' };

/** The dialogs that several pages about lock passwords share. */
@Injectable({ providedIn: 'root' })
export class PasswordDialogs {
  private readonly dialogs = inject(Dialogs);
  private readonly weChat = inject(WeChat);

  readonly whenAnswered = answered(box);
  readonly whenAccepted = accepted(box);

  tell(message: string) {
    return this.dialogs.alert(message, box);
  }

  /** Emits the saved password as the server returns it, or an empty object where the reply has none. */
  readonly whenKept = (outcomes: Observable<Outcome<SavedPassword | undefined>>) =>
    outcomes.pipe(
      this.whenAccepted,
      switchMap((saved): Observable<Partial<LockUser>> => {
        if (saved !== '1' && saved !== 1) return of(saved ?? {});
        void this.tell('该密码已存在，请重新生成密码');
        return EMPTY;
      }),
    );

  /** Shares a password from a list to a chat. */
  async share(password: SharedPassword, isNb: boolean) {
    const outcome = await this.shareToChat(password, isNb, '转发成功', '失败: ');
    if (outcome) await this.tell(outcome);
  }

  /** Confirms that a password was saved and offers to share it. Resolves to false if the form can close. */
  async offerToShare(message: string, password: SharedPassword, isNb: boolean) {
    if (!(await this.dialogs.confirm(message, { cancel: '确定', confirm: '转发' }))) return false;
    const outcome = await this.shareToChat(password, isNb, 'Success', 'Failed: ');
    if (outcome) alert(outcome);
    return true;
  }

  private async shareToChat(password: SharedPassword, isNb: boolean, success: string, failure: string) {
    if (!this.weChat.isAvailable) return void this.tell('当前不可分享内容到微信');
    try {
      await this.weChat.share({ text: passwordText(password, isNb) });
      return success;
    } catch (fault) {
      return failure + (fault instanceof Error ? fault.message : String(fault));
    }
  }
}
