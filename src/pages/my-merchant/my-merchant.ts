/*
 * On every entry the page loads the merchant of the signed-in user and the numbers to call, and it
 * starts the banner that it ends on leaving. A loaded merchant goes two ways: whole into a signal
 * of the page, and its status and name into the app's user record, from which the page draws both.
 * So a status and a name are there before the first reply and stay when a call fails. The sign-up
 * states of Alipay and WeChat are asked for only after that load, because the merchant tells
 * whether they are needed.
 */
import { Component, computed, inject, linkedSignal, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { finalize } from 'rxjs';
import { successful } from '@/kit/replies';
import { PageStack } from '@/navigation/page-stack';
import { answered } from '@/providers/accepted';
import { AppConfigService } from '@/providers/app-config-service';
import { Banner } from '@/providers/banner';
import { Dialler } from '@/providers/dialler';
import { SignOut } from '@/providers/sign-out';
import { ToastMessageService } from '@/providers/toast-message-service';
import { UserRecord } from '@/providers/user-record';
import settings from '@/settings.json';
import { Icon } from '@/widgets/icon/icon';
import { PullToRefresh } from '@/widgets/pull-to-refresh/pull-to-refresh';
import { Marks, StatusMark } from '@/widgets/status-mark/status-mark';
import {
  AgentPhone,
  ChannelSignUpState,
  MerchantCollectionService,
  UserMerchant,
} from './merchant-collection.service';

/**
 * Shown for a missing name and also stored: `load()` writes it into the user record when the
 * merchant has no name.
 */
const notOpened = '未开通禾付通';

/** The home of people who collect payments, at the root of the tab 商户. */
@Component({
  selector: 'page-my-merchant',
  imports: [Icon, IonContent, PullToRefresh, StatusMark],
  templateUrl: './my-merchant.html',
  styleUrl: './my-merchant.scss',
  providers: [Banner],
})
export class MyMerchant {
  private readonly appConfig = inject(AppConfigService);
  private readonly merchants = inject(MerchantCollectionService);
  private readonly banner = inject(Banner);
  private readonly toasts = inject(ToastMessageService);
  private readonly whenAnswered = answered();
  protected readonly dialler = inject(Dialler);
  protected readonly signOut = inject(SignOut);
  protected readonly stack = inject(PageStack);

  /** Undefined until it has loaded. */
  protected readonly merchant = signal<UserMerchant | undefined>(undefined);
  /**
   * Starts true because the first load begins only when the page is about to enter.
   */
  protected readonly isLoading = signal(true);
  /**
   * Filled only when the loaded merchant has "0" for `ALI`; `weiXinPay` depends on `WX` in the
   * same way.
   */
  protected readonly aliPay = signal<ChannelSignUpState | undefined>(undefined);
  protected readonly weiXinPay = signal<ChannelSignUpState | undefined>(undefined);
  protected readonly phones = signal<AgentPhone>({});

  /** Stays after a sign-in on another phone has ended the session: the shop is still open. */
  private readonly user = linkedSignal<UserRecord, UserRecord>({
    source: this.appConfig.user,
    // A record without an id does not replace the last one that had an id. On the first run there
    // is no `before`, so even a record without an id is taken.
    computation: (user, before) => (user.id ? user : (before?.value ?? user)),
  });
  /**
   * `||` rather than `??`, so that an empty number also falls back to the user's own.
   */
  protected readonly phoneNo = computed(() => this.merchant()?.phoneNo || this.user().phoneNo);
  // Shown from the user record at once. `load()` updates that record.
  protected readonly name = computed(() => this.user().activeEnterpriseName || notOpened);
  /**
   * Made a text because the status may come as 1 or "1". A missing one gives '', which has no mark
   * and does not count as open.
   */
  protected readonly status = computed(() => String(this.user().merchantStatus ?? ''));
  protected readonly marks: Marks = {
    0: { text: '开通中', tone: 'warn' },
    2: { text: '开通失败', tone: 'bad' },
    3: { text: '已关闭' },
  };
  protected readonly hotline = settings.reportHotline;

  /**
   * Ionic calls this on every entry, also on the way back from a page above, so a status that
   * changed there is loaded again.
   */
  ionViewWillEnter() {
    this.banner.enter(['个人中心', '我的'], { atOnce: true });
    this.load();
    this.merchants
      .getAgentPhone()
      .pipe(successful)
      .subscribe((phones = {}) => this.phones.set(phones));
  }

  ionViewWillLeave() {
    this.banner.leave();
  }

  /**
   * The token from before the call marks whose merchant was asked for. `finalize` ends the loading
   * state after a failure as well as after a reply.
   */
  protected load() {
    const { token } = this.appConfig.user();
    this.isLoading.set(true);
    this.merchants
      .getUserMerchant()
      .pipe(
        successful,
        finalize(() => this.isLoading.set(false)),
      )
      .subscribe((merchant = {}) => {
        // Read again rather than kept from before the call: the record is spread below, and what
        // changed in it meanwhile has to survive.
        const user = this.appConfig.user();
        // A late reply must not bring back somebody who has signed out meanwhile.
        if (user.token !== token) return;
        this.merchant.set(merchant);
        this.appConfig.setUser({
          ...user,
          merchantStatus: merchant.status ?? '',
          activeEnterpriseName: merchant.name || notOpened,
        });
        this.loadChannels(merchant);
      });
  }

  /**
   * `String()` lets 0 and "0" both count. A missing value becomes "undefined" and asks nothing.
   */
  private loadChannels({ ALI, WX }: UserMerchant) {
    if (String(ALI) === '0')
      this.merchants.queryFaceToFaceSign().subscribe((state) => this.aliPay.set(state));
    if (String(WX) === '0') this.merchants.queryApplyStatus().subscribe((state) => this.weiXinPay.set(state));
  }

  /** The type of the account comes with the merchant's record. If that did not load, a tap loads it again. */
  protected openAccount() {
    const merchant = this.merchant();
    // This tap only starts the load. The account opens on a later tap, once the merchant is there.
    if (!merchant) return this.load();
    void this.stack.push('AccountBalancePage', { type: merchant.type ?? '' });
  }

  protected showCode() {
    // Goes by the user record, so it can answer before the merchant has loaded. Anything but "1"
    // gets the hint, an empty status too.
    if (this.status() !== '1') return this.toasts.showInfoString('请开通禾付通', 'bottom');
    this.merchants
      .getQr()
      .pipe(this.whenAnswered)
      .subscribe((url = '') => this.showPicture({ url }));
  }

  protected showPicture(picture: { url: string; isSave?: boolean }) {
    void this.stack.openModal('ShowCodeModalPage', picture);
  }
}
