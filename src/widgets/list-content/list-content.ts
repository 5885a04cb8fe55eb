import { Component, ElementRef, afterRenderEffect, input, viewChild } from '@angular/core';
import { defineCustomElement } from '@ionic/core/components/ion-content.js';
import { PagedList } from '@/kit/paged-list';
import { LoadFailed } from '../load-failed/load-failed';
import { PullToRefresh } from '../pull-to-refresh/pull-to-refresh';

/**
 * A page's content around the rows of a list: pull to refresh, the next page before the end comes into view, the
 * empty box and the closing line. The page draws its rows between the tags.
 */
@Component({
  selector: 'ion-content[pagedList]',
  imports: [LoadFailed, PullToRefresh],
  templateUrl: './list-content.html',
  styleUrl: './list-content.scss',
})
export class ListContent {
  readonly pagedList = input.required<PagedList<unknown>>();
  readonly emptyText = input('暂无数据');
  /** Empty on pages that show no box. */
  readonly emptyPicture = input('assets/global/noneData.svg');
  /** The closing line; empty on pages that show none. */
  readonly endText = input('没有更多内容了');
  /** The least number of pages for which the closing line is shown. */
  readonly endFrom = input(2);
  private readonly ahead = viewChild.required<ElementRef<HTMLElement>>('ahead');

  constructor() {
    defineCustomElement();
    const watcher = new IntersectionObserver((changes) => {
      if (changes.at(-1)?.isIntersecting) this.pagedList().loadMore();
    });
    // An observer only reports changes. Observing again after each page makes it report an end that is still in view.
    afterRenderEffect({
      read: (onCleanup) => {
        if (!this.pagedList().rows().length) return;
        const ahead = this.ahead().nativeElement;
        watcher.observe(ahead);
        onCleanup(() => watcher.unobserve(ahead));
      },
    });
  }
}
