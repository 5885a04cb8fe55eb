/*
 * Holds the app back until the user accepts the agreements. Accepting stores a mark, runs the
 * start-up work, sets up push messages and moves on to sign-in; refusing leaves the app or, where
 * that is impossible, explains why the page stays.
 */
import { Component, inject, input } from '@angular/core';
import { PageStack } from '@/navigation/page-stack';
import { Device } from '@/platform/device';
import { KeyValueStorage } from '@/platform/storage';
import { Dialogs } from '@/providers/dialogs';
import { JpushService } from '@/providers/jpush-service';
import { StartUp } from '@/providers/start-up';
import { AgreementLinks } from '@/widgets/agreement-texts/agreement-links';
import { AgreementTexts } from '@/widgets/agreement-texts/agreement-texts';

/** The first thing a new phone shows: nothing is sent or set up before the agreements are accepted. */
@Component({
  selector: 'page-modal-agreement',
  imports: [AgreementLinks, AgreementTexts],
  templateUrl: './modal-agreement.html',
  styleUrl: './modal-agreement.scss',
})
export class ModalAgreementPage {
  readonly default = input<boolean>();
  readonly platform = input<boolean>();
  readonly law = input<boolean>();
  readonly showBtn = input<boolean>();
  private readonly storage = inject(KeyValueStorage);
  private readonly startUp = inject(StartUp);
  private readonly device = inject(Device);
  private readonly push = inject(JpushService);
  private readonly dialogs = inject(Dialogs);
  private readonly stack = inject(PageStack);

  /**
   * Start-up and push belong here and not in the constructor, since they must wait for the
   * consent. `setRoot` replaces this page instead of covering it.
   */
  protected accept() {
    this.storage.set('hadUsed', '1');
    this.startUp.run();
    void this.push.init();
    void this.stack.setRoot('LoginUser');
  }

  /**
   * On iOS the page stays open after the alert, so the user can still accept.
   */
  protected refuse() {
    // An app cannot end itself on an iPhone.
    if (this.device.isIos) void this.dialogs.alert('同意协议后才能使用园区生活');
    else void this.device.exit();
  }
}
