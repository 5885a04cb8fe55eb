import { AfterViewInit, Component, inject, input, viewChild } from '@angular/core';
import { Navigation } from './navigation';
import { PageStack } from './page-stack';
import { PageName } from './page-types';

/** What a modal holds: a stack of its own, since some modal pages push others above themselves. */
@Component({
  selector: 'app-modal-frame',
  imports: [PageStack],
  template: `<ion-nav pageStack />`,
})
export class ModalFrame implements AfterViewInit {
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
