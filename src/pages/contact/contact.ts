/*
 * Carries the service home through its loading steps, from the login status to the user record,
 * the waiting counts, the reward tasks and the tax number panel. `load` runs this chain and stores
 * the record in `AppConfigService`, whose `user` signal then drives the tiles, the tenancy check
 * and the counts. The `outdated` subject is shared by the calls that must not outlive a visit or a
 * change of tenancy. Only the tab `tab-pay` asks for reward tasks.
 */
import { Component, OnInit, computed, inject, input, linkedSignal, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { EMPTY, Subject, delay, filter, switchMap, takeUntil, tap } from 'rxjs';
import { Amount, amountIn } from '@/kit/money';
import { successful } from '@/kit/replies';
import { PageStack } from '@/navigation/page-stack';
import { KeyValueStorage } from '@/platform/storage';
import { WebBrowser } from '@/platform/web-browser';
import { answered } from '@/providers/accepted';
import { AppConfigService } from '@/providers/app-config-service';
import { Banner } from '@/providers/banner';
import { Dialogs } from '@/providers/dialogs';
import { RewardTask, RewardTaskService } from '@/providers/reward-task-service';
import { MenuMap, UserRecord } from '@/providers/user-record';
import { Icon } from '@/widgets/icon/icon';
import { RewardTasks } from '@/widgets/reward-tasks/reward-tasks';
import { ContactService } from './contact.service';
import { mayInvite } from './invitation-button/invitation';
import { InvitationButton } from './invitation-button/invitation-button';
import { TenancySwitch } from './tenancy-switch/tenancy-switch';
import { payTiles, residenceTiles } from './tiles';

/**
 * The keys are also the type of the `tab` input, so a new tab has to be entered here. The texts
 * are handed to the banner on entering the page.
 */
const captions = { 'tab-pay': '缴费', 'tab-parking': '临时停车', 'tab-residence': '物业服务' };

/** The service home of a tenant, at the root of three tabs. */
@Component({
  selector: 'page-contact',
  imports: [Icon, InvitationButton, IonContent, RewardTasks, TenancySwitch],
  templateUrl: './contact.html',
  styleUrl: './contact.scss',
  providers: [Banner],
})
export class ContactPage implements OnInit {
  readonly tab = input<keyof typeof captions>('tab-pay');

  private readonly contact = inject(ContactService);
  private readonly appConfig = inject(AppConfigService);
  private readonly rewards = inject(RewardTaskService);
  private readonly banner = inject(Banner);
  private readonly storage = inject(KeyValueStorage);
  private readonly browser = inject(WebBrowser);
  private readonly dialogs = inject(Dialogs);
  private readonly whenAnswered = answered();
  protected readonly stack = inject(PageStack);
  /** Ends running calls when the page is left or shows another tenancy. */
  private readonly outdated = new Subject<void>();
  /** `ngOnInit` loads what the first `ionViewWillEnter` would load a moment later. */
  private isNew = true;

  private readonly user = this.appConfig.user;
  /**
   * Follows the user record, yet `load` can set it directly from the login status. A set value
   * lasts until the user signal changes and the id is looked at again.
   */
  protected readonly signedIn = linkedSignal(() => !!this.user().id);
  /** Whether the person's tenancies and features have loaded. */
  protected readonly hadLoad = signal(false);
  /**
   * A missing list and an empty one count the same, since a length of 0 is falsy. Both lists need
   * at least one entry.
   */
  protected readonly hasTenancy = computed(
    () => this.signedIn() && !!this.user().tenantryDtos?.length && !!this.user().conversionDto?.length,
  );

  /** A record without `menuMap` keeps the features of the record before. */
  private readonly features = linkedSignal<MenuMap | null | undefined, MenuMap>({
    // Watches `menuMap` alone, so a record that brings the same map object does not start the
    // computation again.
    source: () => this.user().menuMap,
    // Only null and undefined fall back to the earlier map. An empty object is taken as it is and
    // hides the tiles that depend on features. With no earlier map the result is an empty one.
    computation: (features, before) => features ?? before?.value ?? {},
  });
  /**
   * One set feature is enough: the tile for `ParkingRechargePage` appears with
   * `cardRechargeLessee` even if `cardrecharge` is unset. Inside the callback, `payTiles` is the
   * imported list and not this signal.
   */
  protected readonly payTiles = computed(() =>
    payTiles.filter(({ features }) => features.some((feature) => this.features()[feature])),
  );
  protected readonly residenceTiles = residenceTiles;
  /**
   * Joins both ids into one string because strings compare by value. A new user record with the
   * same tenant and park therefore leaves `counts` alone.
   */
  private readonly tenancy = computed(() => `${this.user().activeTenantryId} ${this.user().activeParkId}`);
  /** How many bills and meters of the active tenancy need attention, by the page of their tile. */
  protected readonly counts = linkedSignal<string, Record<string, number>>({
    source: this.tenancy,
    // Starts empty for another tenancy, so numbers of the former one are not shown while the new
    // ones load.
    computation: () => ({}),
  });

  protected readonly tasks = signal<readonly RewardTask[]>([]);
  protected readonly coins = signal(0);
  /**
   * Worked out once, when the page is created. A `createTime` stored later has no effect on this
   * instance.
   */
  protected readonly mayInvite = mayInvite(this.storage.get('createTime'));

  constructor() {
    // A completed banner can change the tasks and the coins, so both are fetched again.
    this.banner.completed.subscribe(() => this.loadTasks());
  }

  ngOnInit() {
    this.load();
  }

  ionViewWillEnter() {
    // Skipped on the first entry, where `ngOnInit` has already started the same chain. Later
    // entries load afresh.
    if (!this.isNew) this.load();
    this.isNew = false;
    this.banner.enter([captions[this.tab()]]);
  }

  ionViewWillLeave() {
    // Leaving within the 300 ms pause of `load` also drops the steps after it, so no panel opens
    // over another page.
    this.outdated.next();
    this.banner.leave();
  }

  /**
   * Each step waits for the one before: `enterSystem` must store the record before `askMore` and
   * `askForLicence` read it. `takeUntil` stands last so that it also ends the inner calls and the
   * pause. `showLease` becomes "0" only after `askForLicence` has emitted. Without an active
   * tenant it emits nothing, and the next load tries again.
   */
  private load() {
    this.appConfig
      .getLoginStatus()
      .pipe(
        tap((signedIn) => this.signedIn.set(signedIn)),
        filter(Boolean),
        switchMap(() => this.contact.switchRentorSysTypePC(this.hadLoad())),
        successful,
        filter((user) => !!user),
        tap((user) => this.enterSystem(user)),
        // Lets a slow phone take the first tap before it handles further replies.
        delay(300),
        tap(() => this.askMore()),
        filter(() => this.storage.get('showLease') !== '0'),
        switchMap(() => this.askForLicence()),
        takeUntil(this.outdated),
      )
      .subscribe(() => this.storage.set('showLease', '0'));
  }

  /**
   * Ends the calls of the former tenancy first. With the order reversed, `outdated` would cancel
   * the new counts as well. Unlike `load`, this asks for the tax number whatever `showLease`
   * holds, and does not change it.
   */
  protected takeUpTenancy() {
    this.outdated.next();
    this.countWaiting();
    this.askForLicence().pipe(takeUntil(this.outdated)).subscribe();
  }

  /**
   * The reply brings what the browser opens in its `remark` field.
   */
  protected payParking() {
    const { activeParkId = '', activeTenantryId = '' } = this.user();
    this.contact
      .getQrcode(activeParkId, activeTenantryId)
      .pipe(this.whenAnswered)
      .subscribe((code) => this.browser.open(code.remark ?? ''));
  }

  /**
   * Once `hadLoad` is true, later loads pass true to `switchRentorSysTypePC` where the first
   * passed false. A record without an id is stored all the same, and the person is told that they
   * are not signed in.
   */
  private enterSystem(user: UserRecord) {
    this.appConfig.setUser(user);
    this.hadLoad.set(true);
    if (!user.id) void this.dialogs.alert('未登录');
  }

  private askMore() {
    if (this.user().id && this.tab() === 'tab-pay') this.countWaiting();
    this.loadTasks();
  }

  /**
   * The two calls run side by side and can answer in any order. Each writes under the page name of
   * its tile in `payTiles`, so the names must stay the same in both places.
   */
  private countWaiting() {
    this.contact
      .getUnPayList(this.user())
      .pipe(successful, takeUntil(this.outdated))
      .subscribe((notices) => this.count('MyBillsPage', notices?.totalSize));
    this.contact
      .getMetesNumbs(this.user())
      .pipe(successful, takeUntil(this.outdated))
      .subscribe((meters) => this.count('WaterElectricityRechargePage', meters));
  }

  private count(page: string, waiting: Amount) {
    // Copies the other entries, so the reply that comes second keeps the number of the first.
    this.counts.update((counts) => ({ ...counts, [page]: amountIn(waiting) }));
  }

  private loadTasks() {
    // Guards both callers, `askMore` and the completed banner.
    if (this.tab() !== 'tab-pay') return;
    this.rewards
      .taskList()
      .pipe(successful)
      .subscribe((tasks) => this.tasks.set(tasks?.collection ?? []));
    this.rewards
      .getBonus()
      .pipe(successful)
      .subscribe((totals) => this.coins.set(totals?.totalGlod ?? 0));
  }

  /** Asks a company that cannot be invoiced yet for its tax number. Emits once that panel is closed. */
  private askForLicence() {
    const { activeParkId = '', activeTenantryId } = this.user();
    // Completes without emitting, so `load` does not take the question as asked.
    if (!activeTenantryId) return EMPTY;
    return this.contact
      .getUninvoiceable(activeParkId, activeTenantryId)
      .pipe(
        switchMap((tenData) =>
          this.stack.openModal('LeaseRelationModifyPage', { tenData }, { transition: 'modal-from-right' }),
        ),
      );
  }
}
