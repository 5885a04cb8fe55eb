import { AfterViewInit, Component, input, viewChild } from '@angular/core';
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
  private readonly stack = viewChild.required(PageStack);

  ngAfterViewInit() {
    void this.stack().begin(this.page(), this.params());
  }

  ionViewWillLeave() {
    this.stack().leave();
  }
}
