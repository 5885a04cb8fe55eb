import { Directive, ElementRef, EnvironmentInjector, Injector, inject, signal } from '@angular/core';
import { AngularDelegate } from '@ionic/angular/common';
import { defineCustomElement } from '@ionic/core/components/ion-nav.js';
import { modalsFor } from '@/kit/modals';
import { LoadingOverlay } from '@/providers/loading-overlay';
import { ModalRef } from './modal-ref';
import { ModalTransition, modalTransitions } from './modal-transitions';
import { ModalResult, PageName, ParamsOf, loadPage, nameOf } from './page-types';

interface ModalOptions {
  /** One of the app's own transitions; without it the modal moves as the framework has it. */
  transition?: ModalTransition;
  /** Whether a tap beside the modal closes it. */
  backdropDismiss?: boolean;
  cssClass?: string;
}

/**
 * A stack of pages. A page injects the one that it stands on and moves there by page name; the compiler checks
 * the name and the parameters. Covered pages live on with all their state.
 */
@Directive({ selector: 'ion-nav[pageStack]' })
export class PageStack {
  private readonly nav = inject<ElementRef<HTMLIonNavElement>>(ElementRef).nativeElement;
  private readonly injector = inject(Injector);
  private readonly overlay = inject(LoadingOverlay);

  /** How many pages stand on this stack. */
  readonly depth = signal(0);

  constructor() {
    defineCustomElement();
    this.nav.delegate = inject(AngularDelegate).create(inject(EnvironmentInjector), this.injector);
    this.nav.addEventListener('ionNavDidChange', (event) => {
      if (event.target === this.nav) void this.nav.getLength().then((length) => this.depth.set(length));
    });
  }

  /** Opens a page above the present one. */
  async push<Name extends PageName>(name: Name, ...[params]: ParamsOf<Name>) {
    await this.move(async () => {
      const page = await loadPage(name);
      this.depth.update((depth) => depth + 1);
      return this.nav.push(page, params);
    });
  }

  async pop() {
    if (await this.nav.canGoBack()) await this.move(() => this.nav.pop());
  }

  /**
   * Goes back to the nearest page of that name, or to a place counted from 0 at the bottom. Gives false and stays
   * when there is none.
   */
  async popTo(target: PageName | number) {
    const place = typeof target === 'number' ? target : await this.placeOf(target);
    return place >= 0 && (await this.move(() => this.nav.popTo(place)));
  }

  setRoot<Name extends PageName>(name: Name, ...[params]: ParamsOf<Name>) {
    return this.begin(name, params);
  }

  /** `setRoot` for parameters that were checked earlier, where the page was asked for. */
  async begin(name: PageName, params?: object) {
    await this.nav.setRoot(await loadPage(name), { ...params });
  }

  /** Opens a page as a modal. Gives what it was closed with, or nothing when it was closed without a choice. */
  async openModal<Name extends PageName>(
    name: Name,
    params: ParamsOf<Name>[0],
    { transition, ...options }: ModalOptions = {},
  ): Promise<ModalResult<Name> | undefined> {
    const modal = await this.overlay.present(async () => {
      const { ModalFrame } = await import('./modal-frame');
      const reference = new ModalRef<unknown>((result) => void modal.dismiss(result));
      const providers = [{ provide: ModalRef, useValue: reference }];
      const modals = await modalsFor(Injector.create({ providers, parent: this.injector }));
      return modals.create({
        component: ModalFrame,
        componentProps: { page: name, params },
        ...(transition && {
          enterAnimation: modalTransitions[`${transition}-enter`],
          leaveAnimation: modalTransitions[`${transition}-leave`],
        }),
        ...options,
      });
    });
    return (await modal.onWillDismiss<ModalResult<Name>>()).data;
  }

  allowSwipeBack(allowed: boolean) {
    this.nav.swipeGesture = allowed;
  }

  async topPage() {
    const top = await this.nav.getActive();
    return top && nameOf(top.component);
  }

  /** Tells the top page that it is shown again although the stack has not moved, as when its tab is selected. */
  enter() {
    this.tell('ionViewWillEnter', 'ionViewDidEnter');
  }

  leave() {
    this.tell('ionViewWillLeave', 'ionViewDidLeave');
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
      return await start();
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
