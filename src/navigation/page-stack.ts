import { Directive, ElementRef, EnvironmentInjector, Injector, inject, input, signal } from '@angular/core';
import { AngularDelegate } from '@ionic/angular/common';
import { defineCustomElement } from '@ionic/core/components/ion-nav.js';
import { modalsFor } from '@/kit/modals';
import { Dialogs } from '@/providers/dialogs';
import { LoadingOverlay } from '@/providers/loading-overlay';
import { ModalRef } from './modal-ref';
import type { ModalOptions } from './modal-frame';
import { ModalResult, PageName, ParamsOf, loadPage, nameOf, segment } from './page-types';

/** A page on a stack, to be found again after the person has opened or closed others. */
export type StackedPage = NonNullable<Awaited<ReturnType<HTMLIonNavElement['getPrevious']>>>;

/**
 * A stack of pages. Each page injects its own stack and opens others by name; the compiler checks the name and the
 * parameters. Covered pages keep all their state.
 */
@Directive({ selector: 'ion-nav[pageStack]' })
export class PageStack {
  private readonly nav = inject<ElementRef<HTMLIonNavElement>>(ElementRef).nativeElement;
  private readonly injector = inject(Injector);
  private readonly overlay = inject(LoadingOverlay);
  private readonly dialogs = inject(Dialogs);
  private moving?: Promise<unknown>;

  /** Where `pop()` leads from a page that has none below it, as after a start at an address. */
  readonly home = input<() => PageName>();
  /** How many pages stand on this stack. */
  readonly depth = signal(0);
  /** The text of the status bar that can be read above the top page; its style `--status-text` says so. */
  readonly statusText = signal<'default' | 'light'>('default');

  constructor() {
    defineCustomElement();
    this.nav.delegate = inject(AngularDelegate).create(inject(EnvironmentInjector), this.injector);
    this.nav.addEventListener('ionNavDidChange', (event) => {
      if (event.target === this.nav) void this.nav.getLength().then((length) => this.depth.set(length));
    });
    // These events of the pages do not bubble.
    const enter = ({ target }: Event) => {
      if (!(target instanceof Element) || target.parentElement !== this.nav) return;
      const isLight = getComputedStyle(target).getPropertyValue('--status-text').trim() === 'light';
      this.statusText.set(isLight ? 'light' : 'default');
    };
    this.nav.addEventListener('ionViewWillEnter', enter, { capture: true });
  }

  /** Opens a page above the present one. */
  async push<Name extends PageName>(name: Name, ...[params]: ParamsOf<Name>) {
    const page = await this.dialogs.loadCode(() => loadPage(name), params ? undefined : `#/${segment(name)}`);
    if (!page) return;
    this.depth.update((depth) => depth + 1);
    await this.move(() => this.nav.push(page, params));
  }

  /** Goes back to the page below, or home from the last one. Returns false when the person is there already. */
  async pop() {
    const canGoBack = await this.nav.canGoBack();
    const home = canGoBack ? undefined : this.home()?.();
    if (!canGoBack && (!home || home === (await this.topPage()))) return false;
    // When a page closes itself just as the person taps "back", only one page may close.
    const isLeaving = this.nav.lastElementChild?.hasAttribute('inert');
    if (!isLeaving) await this.move(() => (home ? this.begin(home) : this.nav.pop()));
    return true;
  }

  /** Goes back to the nearest page of that name, or one page if there is none. A number is a place, 0 the lowest. */
  async popTo(target: PageName | number) {
    const place = typeof target === 'number' ? target : placeOf(target, await this.pages());
    return place >= 0 ? this.move(() => this.nav.popTo(place)) : this.pop();
  }

  /** The page that lies below the one on top. */
  below() {
    return this.nav.getPrevious();
  }

  /**
   * Removes a page, and those below it down to the nearest one called `target`, which stays. Without such a page only
   * the given one is removed. Pages above it stay. Returns whether it was the top page.
   */
  async takeAway(page: StackedPage, target: PageName) {
    const pages = await this.pages();
    const place = pages.indexOf(page);
    const isOnTop = place === pages.length - 1;
    const below = placeOf(target, pages.slice(0, place + 1));
    const first = below < 0 ? place : below + 1;
    if (place < 0 || place < first) return false;
    await (isOnTop && !first ? this.pop() : this.move(() => this.nav.removeIndex(first, place - first + 1)));
    return isOnTop;
  }

  setRoot<Name extends PageName>(name: Name, ...[params]: ParamsOf<Name>) {
    return this.begin(name, params);
  }

  /** `setRoot` without the compiler's check of the parameters. Returns whether the page could be loaded. */
  async begin(name: PageName, params?: object) {
    const page = await this.dialogs.loadCode(() => loadPage(name));
    if (!page) return false;
    this.depth.set(1);
    return this.nav.setRoot(page, { ...params });
  }

  /** Opens a page as a modal. Returns its result, or nothing when it was closed without a choice. */
  async openModal<Name extends PageName>(
    name: Name,
    params: ParamsOf<Name>[0],
    options?: ModalOptions,
  ): Promise<ModalResult<Name> | undefined> {
    let modal: HTMLIonModalElement | undefined;
    const reference = new ModalRef<unknown>((result) => void modal?.dismiss(result));
    const providers = [{ provide: ModalRef, useValue: reference }];
    const injector = Injector.create({ providers, parent: this.injector });
    const code = await this.dialogs.loadCode(() =>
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

  /** Resolves once no page is opening or closing, and no call is running that may open one. */
  async settled() {
    while (this.overlay.isCovering) await new Promise((resolve) => setTimeout(resolve, 50));
    await this.moving;
  }

  /** Sends the top page the events of being shown although the stack has not moved, as when its tab is selected. */
  enter() {
    this.tell('ionViewWillEnter', 'ionViewDidEnter');
  }

  leave() {
    this.tell('ionViewWillLeave', 'ionViewDidLeave');
  }

  /** Has the top page load again, as if the person had left it and come back. */
  renew() {
    this.leave();
    this.enter();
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

  private async pages() {
    const length = await this.nav.getLength();
    const pages = await Promise.all(Array.from({ length }, (_, place) => this.nav.getByIndex(place)));
    return pages.filter((page) => !!page);
  }
}

const placeOf = (name: PageName, pages: readonly StackedPage[]) =>
  pages.map(({ component }) => nameOf(component)).lastIndexOf(name);
