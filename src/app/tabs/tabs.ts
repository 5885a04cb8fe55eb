import { AfterViewInit, Component, computed, forwardRef, inject, signal, viewChildren } from '@angular/core';
import { Navigation } from '@/navigation/navigation';
import { PageStack } from '@/navigation/page-stack';
import { Tabs } from '@/navigation/tabs';
import { HotCode } from '@/platform/hot-code';
import { AppConfigService } from '@/providers/app-config-service';
import { Dialogs } from '@/providers/dialogs';
import { MessageService } from '@/providers/message-service';
import { Icon } from '@/widgets/icon/icon';
import { tabRootsOf } from './tab-roots';

/** The first page of a signed-in user: a tab for each thing this kind of user does, each with its own stack. */
@Component({
  selector: 'page-tabs',
  imports: [Icon, PageStack],
  templateUrl: './tabs.html',
  styleUrl: './tabs.scss',
  providers: [{ provide: Tabs, useExisting: forwardRef(() => TabsPage) }],
})
export class TabsPage implements AfterViewInit, Tabs {
  private readonly appConfig = inject(AppConfigService);
  private readonly messages = inject(MessageService);
  private readonly navigation = inject(Navigation);
  private readonly hotCode = inject(HotCode);
  private readonly dialogs = inject(Dialogs);
  private readonly stacks = viewChildren(PageStack);
  private hadRestart = false;

  protected readonly tabs = tabRootsOf(this.appConfig.user().activeUserType);
  protected readonly selected = signal(0);
  private readonly stack = computed(() => this.stacks()[this.selected()]);
  /** The bar makes room for every page above the root of a tab. */
  protected readonly barShown = computed(() => (this.stack()?.depth() ?? 0) <= 1);
  protected readonly badge = this.messages.badge;

  ngAfterViewInit() {
    // Called before this page is entered, so that the page and its first tab are drawn together.
    this.show();
    this.appConfig.getLoginStatus().subscribe((signedIn) => {
      if (signedIn) this.messages.refreshBadge();
    });
  }

  ionViewWillLeave() {
    this.stack()?.leave();
    this.navigation.hideTab(this.stack());
  }

  select(position: number) {
    // A tab whose page could not be loaded can be tapped again.
    if (!this.tabs[position] || (position === this.selected() && this.stack()?.depth())) return;
    this.stack()?.leave();
    this.selected.set(position);
    this.show();
  }

  private show() {
    const stack = this.stack();
    const tab = this.tabs[this.selected()];
    if (!stack || !tab) return;
    this.navigation.showTab(stack);
    if (stack.depth()) stack.enter();
    else void tab.open(stack);
    this.checkUpdate();
  }

  /** Fetches new code in the background. It is installed at the next start, or at once if the person agrees. */
  private checkUpdate() {
    if (this.hadRestart) return;
    this.hadRestart = true;
    this.hotCode.sync().subscribe({
      next: (status) => {
        if (status === this.hotCode.installing) setTimeout(() => void this.offerRestart(), 5000);
      },
      error: () => (this.hadRestart = false),
    });
  }

  private async offerRestart() {
    this.hadRestart = false;
    const restart = await this.dialogs.confirm('对不起，系统遇到已知问题需要重启APP，是否现在重启?', {
      title: '温馨提示',
    });
    if (restart) this.hotCode.restart();
  }
}
