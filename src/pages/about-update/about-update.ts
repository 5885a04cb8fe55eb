/*
 * Shows the installed version, an introduction fetched from the server and a button that checks
 * for a newer release. The version is read once when the page is created, whereas the introduction
 * is requested again on each entry. The check ends either in the update modal or in an alert that
 * the app is up to date.
 */
import { Component, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { IonContent } from '@ionic/angular/ion-content';
import { successful } from '@/kit/replies';
import { PageStack } from '@/navigation/page-stack';
import { AppUpdateService } from '@/providers/app-update-service';
import { Dialogs } from '@/providers/dialogs';
import { PageHeader } from '@/widgets/page-header/page-header';
import { ServerHtml } from '@/widgets/server-html/server-html';

@Component({
  selector: 'page-about-update',
  imports: [IonContent, PageHeader, ServerHtml],
  template: `
    <ion-header pageTitle="关于" />
    <ion-content>
      <div class="release">
        <img src="assets/global/icon.svg" alt="" />
        {{ localVersion() }}
      </div>
      <section class="card">
        <h2>禾岚合伙人简介</h2>
        <div [serverHtml]="information()"></div>
      </section>
      <section class="card">
        <h2>扫一扫，获取更多信息</h2>
        <figure>
          <img src="assets/about/official-account.svg" alt="二维码" />
          <figcaption>微信公众号</figcaption>
        </figure>
      </section>
      <button class="button primary wide" (click)="checkUpdate()">检查更新</button>
    </ion-content>
  `,
  styleUrl: './about-update.scss',
})
export class AboutUpdate {
  private readonly updates = inject(AppUpdateService);
  private readonly stack = inject(PageStack);
  private readonly dialogs = inject(Dialogs);

  /**
   * Undefined until the first value arrives, so the template shows no version up to then. The
   * initializer uses updates, which must therefore be declared above it.
   */
  protected readonly localVersion = toSignal(this.updates.getLocalVesion());
  protected readonly information = signal('');

  ionViewWillEnter() {
    // A reply without a body gives '', which also replaces a text from an earlier entry.
    this.updates
      .getUpDateContent()
      .pipe(successful)
      .subscribe((introduction) => this.information.set(introduction?.bodyContent ?? ''));
  }

  protected checkUpdate() {
    this.updates.getServeVesion().subscribe((newer) => {
      // With backdropDismiss off, a tap beside the modal does not close it, so the modal's own
      // close rule decides.
      if (newer) void this.stack.openModal('PopoverUpdateAppPage', {}, { backdropDismiss: false });
      else void this.dialogs.alert('当前版本已是最新版本');
    });
  }
}
