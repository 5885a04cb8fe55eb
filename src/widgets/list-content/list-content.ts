import { Component, ElementRef, afterRenderEffect, effect, inject, input, viewChild } from '@angular/core';
import { IonRefresher } from '@ionic/angular/ion-refresher';
import { defineCustomElement } from '@ionic/core/components/ion-content.js';
import { PagedList } from '@/kit/paged-list';

/**
 * A page's content around the rows of a list: pull to refresh, the next page when the end comes into view, the
 * empty box and the closing line. The page draws its rows between the tags.
 */
@Component({
  selector: 'ion-content[pagedList]',
  imports: [IonRefresher],
  templateUrl: './list-content.html',
  styleUrl: './list-content.scss',
})
export class ListContent {
  readonly pagedList = input.required<PagedList<unknown>>();
  readonly emptyText = input('暂无数据');
  readonly emptyPicture = input('assets/global/noneData.svg');
  /** The closing line; empty on pages that show none. */
  readonly endText = input('没有更多内容了');
  /** How many pages a list must have to be closed by the line. */
  readonly endFrom = input(2);
  private readonly refresher = viewChild.required(IonRefresher);
  private readonly foot = viewChild.required<ElementRef<HTMLElement>>('foot');

  constructor() {
    defineCustomElement();
    const { nativeElement } = inject<ElementRef<HTMLElement>>(ElementRef);
    const watcher = new IntersectionObserver(
      ([seen]) => {
        if (seen?.isIntersecting) this.pagedList().loadMore();
      },
      { root: nativeElement, rootMargin: '0px 0px 200px' },
    );
    // Watched anew after each page: while the rows do not fill the screen, the foot stays in view and asks on.
    afterRenderEffect({
      read: (onCleanup) => {
        if (!this.pagedList().rows().length) return;
        const foot = this.foot().nativeElement;
        watcher.observe(foot);
        onCleanup(() => watcher.unobserve(foot));
      },
    });
    effect(() => {
      if (!this.pagedList().isLoading()) void this.refresher().complete();
    });
  }

  protected pull() {
    this.pagedList().reload();
  }
}
