import { Component, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { Observable } from 'rxjs';
import { SysConfigs } from '@/kit/sys-configs';
import { PageStack } from '@/navigation/page-stack';
import { FileAddressPipe } from '@/pipes/file-address';
import { Clipboard } from '@/platform/clipboard';
import { PhotoLibrary } from '@/platform/photo-library';
import { accepted, answered } from '@/providers/accepted';
import { LoadingOverlay } from '@/providers/loading-overlay';
import { ToastMessageService } from '@/providers/toast-message-service';
import { Icon } from '@/widgets/icon/icon';
import { Popup } from '@/widgets/popup/popup';
import { InvitationService, InviteCode } from '../coupon-tab.service';

/** The rules of the activity, and the person's own invitation code. */
@Component({
  selector: 'page-coupon',
  imports: [FileAddressPipe, Icon, IonContent, Popup],
  templateUrl: './coupon.html',
  styleUrl: './coupon.scss',
})
export class Coupon {
  private readonly invitations = inject(InvitationService);
  private readonly sysConfigs = inject(SysConfigs);
  private readonly clipboard = inject(Clipboard);
  private readonly photoLibrary = inject(PhotoLibrary);
  private readonly overlay = inject(LoadingOverlay);
  private readonly toasts = inject(ToastMessageService);
  private readonly stack = inject(PageStack);
  private readonly whenAnswered = answered();
  private readonly whenAccepted = accepted();

  /** Whether the person already had a code when the page was entered. */
  protected readonly hasCode = signal(false);
  protected readonly code = signal<InviteCode | undefined>(undefined);
  protected readonly cardShown = signal(false);

  ionViewWillEnter() {
    this.invitations.checkHaveCode().subscribe((has) => this.hasCode.set(has));
  }

  protected share() {
    this.show(this.invitations.getByUserId().pipe(this.whenAnswered));
  }

  protected create() {
    this.show(this.invitations.add().pipe(this.whenAccepted));
  }

  /** Saves the picture in the phone's album, and then closes the whole activity. */
  protected async save(link: string) {
    const uncover = this.overlay.cover('下载中,请稍候...');
    const failure = await this.photoLibrary.save(this.sysConfigs.fileAddress(link));
    uncover();
    this.toasts.showInfoString(failure ?? '保存成功');
    if (!failure) void this.stack.pop();
  }

  protected async copyLink({ inviteCode }: InviteCode) {
    // `SERVER_HOST` ends with a slash, too. The registration's address has both.
    const link = `${this.sysConfigs.SERVER_HOST}/register?inviteCode=${inviteCode}`;
    const outcome = await this.clipboard.write(link).then(
      () => '口令已复制!',
      () => '复制失败，请重试',
    );
    this.toasts.showInfoString(outcome);
  }

  /** Opens the card. It shows the code that was loaded before until the reply comes. */
  private show(codes: Observable<InviteCode>) {
    this.cardShown.set(true);
    codes.subscribe((code) => this.code.set(code));
  }
}
