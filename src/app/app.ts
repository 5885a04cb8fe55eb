import { AfterViewInit, Component, ElementRef, effect, inject, viewChild } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { IonApp } from '@ionic/angular/ion-app';
import { filter } from 'rxjs';
import { silent } from '@/kit/replies';
import { BackButton } from '@/navigation/back-button';
import { ModalRef } from '@/navigation/modal-ref';
import { Navigation } from '@/navigation/navigation';
import { PageStack } from '@/navigation/page-stack';
import { PageName, pageAt } from '@/navigation/page-types';
import { Device } from '@/platform/device';
import { Keyboard } from '@/platform/keyboard';
import { SplashScreen } from '@/platform/splash-screen';
import { StatusBar } from '@/platform/status-bar';
import { KeyValueStorage } from '@/platform/storage';
import { TextZoom } from '@/platform/text-zoom';
import { AppConfigService } from '@/providers/app-config-service';
import { AppEvents } from '@/providers/app-events';
import { AppUpdateService } from '@/providers/app-update-service';
import { JpushService } from '@/providers/jpush-service';
import { LoadingOverlay } from '@/providers/loading-overlay';
import { StartUp } from '@/providers/start-up';
import { markBrokenPictures } from './broken-pictures';
import { shieldTaps } from './tap-shield';

/** The root of the app: a stack of pages. The flags that the last run stored decide which page comes first. */
@Component({
  selector: 'app-root',
  imports: [IonApp, PageStack],
  // A modal page that was opened by its address is a page of the stack: closing it goes back.
  providers: [
    {
      provide: ModalRef,
      useFactory: (navigation = inject(Navigation)) => new ModalRef(() => void navigation.active()?.pop()),
    },
  ],
  template: `<ion-app><ion-nav pageStack class="leads-home" [home]="home" /></ion-app>`,
})
export class AppComponent implements AfterViewInit {
  private readonly stack = viewChild.required(PageStack);
  private readonly storage = inject(KeyValueStorage);
  private readonly device = inject(Device);
  private readonly statusBar = inject(StatusBar);
  private readonly splashScreen = inject(SplashScreen);
  private readonly startUp = inject(StartUp);
  private readonly updates = inject(AppUpdateService);
  private readonly navigation = inject(Navigation);
  private readonly overlay = inject(LoadingOverlay);

  protected readonly home = () => {
    if (this.storage.get('hadUsed') !== '1') return 'ModalAgreementPage';
    return this.storage.get('isLogin') === '1' ? 'TabsPage' : 'LoginUser';
  };

  constructor() {
    // Sent before anything else, since the first page waits for the answer.
    inject(AppConfigService).checkToken();
    inject(TextZoom).fix();
    inject(Keyboard).keepFieldInSight();
    markBrokenPictures();
    inject(BackButton).listen();
    shieldTaps(inject<ElementRef<HTMLElement>>(ElementRef).nativeElement);
    const events = inject(AppEvents);
    events.root.pipe(takeUntilDestroyed()).subscribe(() => this.startAgain('LoginUser'));
    events.setTabs.pipe(takeUntilDestroyed()).subscribe(() => this.startAgain('TabsPage'));
    inject(JpushService)
      .openNotification()
      .pipe(
        filter(() => this.storage.get('isLogin') === '1'),
        takeUntilDestroyed(),
      )
      .subscribe(() => void this.openAbove('AboutPage'));
    effect(() => this.statusBar.style(this.navigation.statusText()));
  }

  async ngAfterViewInit() {
    this.navigation.start(this.stack());
    this.statusBar.overlay(true);
    // Lets the browser deliver the answer of `checkToken` first, if it is there already.
    await new Promise((done) => setTimeout(done));
    const first = this.pageAt(location.hash);
    if (!(first && (await this.stack().setRoot(first)))) await this.stack().setRoot(this.home());
    this.splashScreen.hide();
    // The first page is drawn before other work keeps the phone busy.
    requestAnimationFrame(() => setTimeout(() => this.begin()));
  }

  /** Addresses are ignored until the agreements are accepted. */
  private pageAt(address: string) {
    return this.home() === 'ModalAgreementPage' ? undefined : pageAt(address);
  }

  /** When a running call or an open alert ends, its page may close itself: it has to be on top of its stack then. */
  private async openAbove(page: PageName) {
    await this.navigation.active()?.settled();
    const stack = this.navigation.active();
    // A page pushed under an alert or a modal would not be seen.
    await (this.overlay.hasBox() ? stack?.openModal(page, {}) : stack?.push(page));
  }

  private openLink(link: string) {
    const page = this.pageAt(link);
    if (page) void this.openAbove(page);
  }

  /** Replaces everything on screen, modals included. */
  private startAgain(page: 'LoginUser' | 'TabsPage') {
    for (const modal of document.querySelectorAll('ion-modal'))
      if (!modal.querySelector('page-popover-update-app')) void modal.dismiss();
    void this.stack().setRoot(page);
  }

  /**
   * Loads the code of alerts, sheets and modals once the first page is shown. They then open at once, and the alert
   * about a lost network needs no network itself.
   */
  private prepareBoxes() {
    return Promise.all([
      import('@ionic/angular/alert-controller'),
      import('@ionic/angular/action-sheet-controller'),
      import('@ionic/angular/toast-controller'),
      import('@ionic/angular/modal-controller'),
      import('@/navigation/modal-frame'),
    ]).catch(() => undefined);
  }

  private begin() {
    setTimeout(() => void this.prepareBoxes(), 1500);
    void this.device.listenForLinks((link) => this.openLink(link));
    if (!this.storage.get('hadUsed')) return;
    this.startUp.run();
    this.updates.getServeVesion(silent).subscribe((newer) => {
      if (newer) void this.stack().openModal('PopoverUpdateAppPage', {}, { backdropDismiss: false });
    });
  }
}
