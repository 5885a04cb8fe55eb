import { Directive, ElementRef, EnvironmentInjector, Injector, inject, input, signal } from '@angular/core';
import { AngularDelegate } from '@ionic/angular/common';
import { defineCustomElement } from '@ionic/core/components/ion-nav.js';
import { modalsFor } from '@/kit/modals';
import { Dialogs } from '@/providers/dialogs';
import { LoadingOverlay } from '@/providers/loading-overlay';
import { ModalRef } from './modal-ref';
import type { ModalOptions } from './modal-frame';
import { ModalResult, PageName, ParamsOf, loadPage, nameOf, segment } from './page-types';

/** A page on a stack, to be found again wherever the person has gone meanwhile. */
export type StackedPage = NonNullable<Awaited<ReturnType<HTMLIonNavElement['getPrevious']>>>;

/**
 * A stack of pages. A page injects the one that it stands on and moves there by page name; the compiler checks
 * the name and the parameters. Covered pages live on with all their state.
 */
@Directive({ selector: 'ion-nav[pageStack]' })
export class PageStack {
  private readonly nav = inject<ElementRef<HTMLIonNavElement>>(ElementRef).nativeElement;
  private readonly injector = inject(Injector);
  private readonly overlay = inject(LoadingOverlay);
  private readonly dialogs = inject(Dialogs);
  private moving?: Promise<unknown>;

  /** Where the way back ends: a page that was opened by its address has none below it. */
  readonly home = input<() => PageName>();
  /** How many pages stand on this stack. */
  readonly depth = signal(0);
  /** The text that can be read on the upper edge of the top page: its styles say so where that is light. */
  readonly statusText = signal<'default' | 'light'>('default');

  constructor() {
    defineCustomElement();
    this.nav.delegate = inject(AngularDelegate).create(inject(EnvironmentInjector), this.injector);
    this.nav.addEventListener('ionNavDidChange', (event) => {
      if (event.target === this.nav) void this.nav.getLength().then((length) => this.depth.set(length));
    });
    // The pages' own events do not rise up to the stack.
    const enter = ({ target }: Event) => {
      if (!(target instanceof Element) || target.parentElement !== this.nav) return;
      const isLight = getComputedStyle(target).getPropertyValue('--status-text').trim() === 'light';
      this.statusText.set(isLight ? 'light' : 'default');
    };
    this.nav.addEventListener('ionViewWillEnter', enter, { capture: true });
  }

  /** Opens a page above the present one. */
  async push<Name extends PageName>(name: Name, ...[params]: ParamsOf<Name>) {
    const page = await this.load(() => loadPage(name), params ? undefined : name);
    if (!page) return;
    this.depth.update((depth) => depth + 1);
    await this.move(() => this.nav.push(page, params));
  }

  /** Goes back to the page below, or home from the last one. Gives false when the person is there already. */
  async pop() {
    const canGoBack = await this.nav.canGoBack();
    const home = canGoBack ? undefined : this.home()?.();
    if (!canGoBack && (!home || home === (await this.topPage()))) return false;
    // A page that closes by itself while the person goes back leaves only once.
    const isLeaving = this.nav.lastElementChild?.hasAttribute('inert');
    if (!isLeaving) await this.move(() => (home ? this.begin(home) : this.nav.pop()));
    return true;
  }

  /** Goes back to the nearest page of that name, or one page where there is none; a place counts from 0 at the bottom. */
  async popTo(target: PageName | number) {
    const place = typeof target === 'number' ? target : await this.placeOf(target);
    return place >= 0 ? this.move(() => this.nav.popTo(place)) : this.pop();
  }

  /** The page that lies below the one on top. */
  below() {
    return this.nav.getPrevious();
  }

  /**
   * Takes away a page and what lies between it and the next one of that name below it. What lies above stays. Gives
   * whether that was the page on top.
   */
  async takeAway(page: StackedPage, target: PageName) {
    const top = (await this.nav.getLength()) - 1;
    let last = -1;
    for (let place = top; place >= 0; place--) {
      const view = await this.nav.getByIndex(place);
      if (view === page) last = place;
      if (last < 0 || !view || nameOf(view.component) !== target) continue;
      if (last > place) await this.move(() => this.nav.removeIndex(place + 1, last - place));
      return last > place && last === top;
    }
    return false;
  }

  setRoot<Name extends PageName>(name: Name, ...[params]: ParamsOf<Name>) {
    return this.begin(name, params);
  }

  /** `setRoot` for parameters that were checked earlier, where the page was asked for. Gives whether the page came. */
  async begin(name: PageName, params?: object) {
    const page = await this.load(() => loadPage(name));
    if (!page) return false;
    this.depth.set(1);
    return this.nav.setRoot(page, { ...params });
  }

  /** Opens a page as a modal. Gives what it was closed with, or nothing when it was closed without a choice. */
  async openModal<Name extends PageName>(
    name: Name,
    params: ParamsOf<Name>[0],
    options?: ModalOptions,
  ): Promise<ModalResult<Name> | undefined> {
    let modal: HTMLIonModalElement | undefined;
    const reference = new ModalRef<unknown>((result) => void modal?.dismiss(result));
    const providers = [{ provide: ModalRef, useValue: reference }];
    const injector = Injector.create({ providers, parent: this.injector });
    const code = await this.load(() =>
      Promise.all([import('./modal-frame'), modalsFor(injector), loadPage(name)]),
    );
    if (!code) return undefined;
    const [{ framed }, modals] = code;
    const { data } = await this.overlay.present<ModalResult<Name>>(
      async () => (modal = await modals.create(framed(name, params, options))),
    );
    return data;
  }

  allowSwipeBack(allowed: boolean) {
    this.nav.swipeGesture = allowed;
  }

  top(): Promise<StackedPage | undefined> {
    return this.nav.getActive();
  }

  async topPage() {
    const top = await this.top();
    return top && nameOf(top.component);
  }

  /** Resolves once no page comes or goes any more, nor a call runs that may open one. */
  async settled() {
    while (this.overlay.isCovering) await new Promise((resolve) => setTimeout(resolve, 50));
    await this.moving;
  }

  /** Tells the top page that it is shown again although the stack has not moved, as when its tab is selected. */
  enter() {
    this.tell('ionViewWillEnter', 'ionViewDidEnter');
  }

  leave() {
    this.tell('ionViewWillLeave', 'ionViewDidLeave');
  }

  /**
   * Gets code that may still have to come over the network, and says so when it can't. Most browsers remember a file
   * that failed, also when the network is back: then only a new start brings it.
   */
  private async load<Code>(start: () => Promise<Code>, page?: PageName) {
    const uncover = this.overlay.cover();
    try {
      return await start();
    } catch {
      const isOnline = await fetch(location.pathname, { cache: 'no-store' }).then(
        ({ ok }) => ok,
        () => false,
      );
      if (isOnline) return await start().catch(() => void this.startAnew(page));
      void this.dialogs.alert('网络异常，请检查手机网络设置');
      return undefined;
    } finally {
      uncover();
    }
  }

  /** Asks first: what was typed is lost by it. Starts at the page, if it can do without parameters. */
  private async startAnew(page?: PageName) {
    const isWanted = await this.dialogs.confirm(
      '该页面需要重启应用后才能打开，未保存的内容将会丢失。是否现在重启？',
    );
    if (!isWanted) return;
    if (page) history.replaceState(undefined, '', `#/${segment(page)}`);
    location.reload();
  }

  private tell(...events: string[]) {
    void this.nav.getActive().then((top) => {
      for (const event of events) top?.element?.dispatchEvent(new CustomEvent(event));
    });
  }

  /** The page that leaves takes no more taps: a hurried second one would open another page, pay or save again. */
  private async move(start: () => Promise<boolean>) {
    const leaving = this.nav.lastElementChild;
    leaving?.toggleAttribute('inert', true);
    try {
      const move = start();
      this.moving = move.catch(() => undefined);
      return await move;
    } finally {
      leaving?.toggleAttribute('inert', false);
    }
  }

  private async placeOf(name: PageName) {
    for (let place = (await this.nav.getLength()) - 1; place >= 0; place--) {
      const view = await this.nav.getByIndex(place);
      if (view && nameOf(view.component) === name) return place;
    }
    return -1;
  }
}
