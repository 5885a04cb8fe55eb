import { Component, inject, input } from '@angular/core';
import { ModalRef } from '@/navigation/modal-ref';
import { PageStack } from '@/navigation/page-stack';
import { Icon } from '../icon/icon';

/**
 * The title bar: a back arrow if there is a page below, the title or the titles of the page's slides, and at the right
 * end all other content between the tags. `back` replaces the action of the arrow.
 */
@Component({
  selector: 'ion-header[pageTitle]',
  imports: [Icon],
  template: `
    <button class="back" aria-label="返回" (click)="goBack()"><app-icon name="icon-fanhui" /></button>
    <h1>
      <ng-content select="app-slide-titles">{{ pageTitle() }}</ng-content>
    </h1>
    <div class="end"><ng-content /></div>
  `,
  styleUrl: './page-header.scss',
})
export class PageHeader {
  readonly pageTitle = input.required<string>();
  readonly back = input<() => unknown>();
  private readonly stack = inject(PageStack);
  private readonly modal = inject(ModalRef, { optional: true });

  protected goBack() {
    const back = this.back();
    if (back) back();
    else if (this.modal && this.stack.depth() <= 1) this.modal.close();
    else void this.stack.pop();
  }
}
