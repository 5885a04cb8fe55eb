/*
 * Lists the favourite parks page by page, opens one on a tap and removes one with the button
 * beside it. The server's list is the only source: a removal does not touch the rows here but
 * loads the list again once it was accepted.
 */
import { Component, inject } from '@angular/core';
import { PagedList } from '@/kit/paged-list';
import { PageStack } from '@/navigation/page-stack';
import { accepted } from '@/providers/accepted';
import { Cover } from '@/widgets/cover/cover';
import { Icon } from '@/widgets/icon/icon';
import { ListContent } from '@/widgets/list-content/list-content';
import { PageHeader } from '@/widgets/page-header/page-header';
import { FavoriteRecord, FavoritesService } from '../favorites.service';

/** The favourite parks of a person. */
@Component({
  selector: 'page-my-collect',
  imports: [Cover, Icon, ListContent, PageHeader],
  template: `
    <ion-header pageTitle="我的收藏" />
    <ion-content [pagedList]="list">
      @for (favorite of list.rows(); track favorite.id) {
        <section class="card">
          <button class="park" (click)="toDetail(favorite)">
            <span class="picture">
              <img [cover]="favorite.parkDto?.cover" />
              @if (isSubsidised(favorite)) {
                <small>有补贴</small>
              }
            </span>
            <span>{{ favorite.businessObjName }}</span>
          </button>
          <button class="icon-button" aria-label="取消收藏" (click)="toCancel(favorite)">
            <app-icon name="icon-shoucang-filled" />
          </button>
        </section>
      }
    </ion-content>
  `,
  styleUrl: './my-collect.scss',
})
export class MyCollect {
  private readonly favorites = inject(FavoritesService);
  private readonly stack = inject(PageStack);
  /**
   * Created in a field, and shared by the calls that `toCancel` makes.
   */
  private readonly whenAccepted = accepted();

  protected readonly list = new PagedList<FavoriteRecord>((page) => this.favorites.userFavorite(page));

  /**
   * Runs at each entry, also on the way back from a park's page, where the park may have been kept
   * or cancelled in the meantime.
   */
  ionViewWillEnter() {
    this.list.refresh();
  }

  protected isSubsidised({ parkDto }: FavoriteRecord) {
    // Needs both the tag and a quota above zero. `Number` also takes a quota that comes as text,
    // and a missing one becomes NaN, which is not above zero.
    return !!parkDto?.nineCouponTag && Number(parkDto.subsidyQuota) > 0;
  }

  protected toDetail({ businessObjId = '' }: FavoriteRecord) {
    void this.stack.push('ParkDetailPage', { id: businessObjId });
  }

  protected toCancel(favorite: FavoriteRecord) {
    // The refresh sits in the subscriber, so it waits for the reply; started alongside the call,
    // it could still bring the cancelled park.
    this.favorites
      .cancelBookMark(favorite)
      .pipe(this.whenAccepted)
      .subscribe(() => this.list.refresh());
  }
}
