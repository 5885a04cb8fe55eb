/*
 * Sends a code to `phoneNo`, takes what the person types and has the server compare the two. The
 * token from the sending call ties them together: `send` stores it and `verify` passes it back
 * with the code and the number. A right code closes the box and then emits `confirmed`; a wrong
 * one leaves it open for another try.
 */
import { Component, inject, input, model, output, signal } from '@angular/core';
import { FormControl } from '@angular/forms';
import { Countdown } from '@/kit/countdown';
import { firstTip, phoneTips } from '@/kit/ordered-tips';
import { accepted } from '@/providers/accepted';
import { ToastMessageService } from '@/providers/toast-message-service';
import { Popup } from '@/widgets/popup/popup';
import { CheckOutApplyService } from '../checkoutappy.service';

/** Asks for a code sent by text message. The code stays valid when the box is closed and opened again. */
@Component({
  selector: 'app-code-check',
  imports: [Popup],
  template: `
    @if (open()) {
      <app-popup (closed)="open.set(false)">
        <h2>手机验证码</h2>
        <div class="code">
          <input
            #typed
            inputmode="numeric"
            autocomplete="one-time-code"
            placeholder="请输入手机验证码"
            [value]="code()"
            (input)="code.set(typed.value)"
          />
          <button class="link" [disabled]="countdown.seconds()" (click)="send()">
            {{ token() ? '重新发送' : '获取短信验证码' }}
            @if (countdown.seconds(); as seconds) {
              ({{ seconds }}s)
            }
          </button>
        </div>
        <div class="actions">
          <button class="button" (click)="open.set(false)">取消</button>
          <button class="button primary" (click)="verify()">确定</button>
        </div>
      </app-popup>
    }
  `,
  styleUrl: './code-check.scss',
})
export class CodeCheck {
  readonly phoneNo = input('');
  readonly open = model(false);
  readonly confirmed = output();
  private readonly service = inject(CheckOutApplyService);
  private readonly toast = inject(ToastMessageService);
  private readonly whenAccepted = accepted();
  protected readonly code = signal('');
  /**
   * Empty until a code was sent, which also decides the wording of the send button.
   */
  protected readonly token = signal('');
  protected readonly countdown = new Countdown();

  /**
   * The token and the countdown are set after the reply is accepted, so a failed sending leaves
   * the button usable at once. A new token replaces the former one.
   */
  protected send() {
    if (!this.canReceive()) return;
    this.service
      .sendSmsTenantry(this.phoneNo())
      .pipe(this.whenAccepted)
      .subscribe((token) => {
        this.token.set(token);
        this.countdown.start(60);
        this.toast.showInfo('00153');
      });
  }

  /**
   * Checks the number, then the code, so at most one message is shown before the request.
   */
  protected verify() {
    if (!this.canReceive()) return;
    if (!this.code()) return this.toast.showInfoString('请输入手机验证码');
    this.service.verifySmsCaptcha(this.token(), this.code(), this.phoneNo()).subscribe((reply) => {
      // Status 0 alone is not enough: the answer itself must be exactly true.
      const isRight = reply.status === 0 && reply.object === true;
      // The server's message is used just for a status other than 0. Status 0 with object false
      // shows 验证码错误 whatever the message says, and so does a failure without a message.
      if (!isRight) return this.toast.showInfoString((reply.status !== 0 && reply.message) || '验证码错误');
      this.open.set(false);
      this.confirmed.emit();
    });
  }

  private canReceive() {
    // firstTip reads a form, so the number is wrapped in a control made for this one check.
    const fault = firstTip({ controls: { phoneNo: new FormControl(this.phoneNo()) } }, phoneTips('phoneNo'));
    if (fault) this.toast.showInfoString(fault);
    return !fault;
  }
}
