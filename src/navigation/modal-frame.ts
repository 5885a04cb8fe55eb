import { AfterViewInit, Component, inject, input, viewChild } from '@angular/core';
import { ModalTransition, modalTransitions } from './modal-transitions';
import { Navigation } from './navigation';
import { PageStack } from './page-stack';
import { PageName } from './page-types';

export interface ModalOptions {
  /** One of the app's own transitions; the framework's when left out. */
  transition?: ModalTransition;
  /** Whether a tap beside the modal closes it. */
  backdropDismiss?: boolean;
}

/** The content of a modal: a stack of its own, since some modal pages push others above themselves. */
@Component({
  selector: 'app-modal-frame',
  imports: [PageStack],
  template: `<ion-nav pageStack />`,
})
class ModalFrame implements AfterViewInit {
  readonly page = input.required<PageName>();
  readonly params = input<object>();
  private readonly navigation = inject(Navigation);
  private readonly stack = viewChild.required(PageStack);

  ngAfterViewInit() {
    this.navigation.openModal(this.stack());
    void this.stack().begin(this.page(), this.params());
  }

  ionViewWillLeave() {
    this.stack().leave();
    this.navigation.closeModal(this.stack());
  }
}

/** The framework's options for a modal that shows a page. */
export const framed = (page: PageName, params?: object, { transition, ...options }: ModalOptions = {}) => ({
  component: ModalFrame,
  componentProps: { page, params },
  ...(transition && {
    enterAnimation: modalTransitions[`${transition}-enter`],
    leaveAnimation: modalTransitions[`${transition}-leave`],
  }),
  ...options,
});
