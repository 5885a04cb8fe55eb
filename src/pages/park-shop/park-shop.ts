/*
 * Lists the park's shops for a person who is signed in, with a search by name. Each entry to the
 * page asks for the login status again and reloads the list only if it is positive.
 */
import { Component, inject, linkedSignal } from '@angular/core';
import { defaultIfEmpty } from 'rxjs';
import { PagedList } from '@/kit/paged-list';
import { PageStack } from '@/navigation/page-stack';
import { AppConfigService } from '@/providers/app-config-service';
import { Cover } from '@/widgets/cover/cover';
import { Icon } from '@/widgets/icon/icon';
import { ListContent } from '@/widgets/list-content/list-content';
import { SearchField } from '@/widgets/search-field/search-field';
import { ParkMallMerchant, ParkShopService } from './park-shop.service';

/** The shops of the park, at the root of the tab 园区商城. */
@Component({
  selector: 'page-park-shop',
  imports: [Cover, Icon, ListContent, SearchField],
  templateUrl: './park-shop.html',
  styleUrl: './park-shop.scss',
})
export class ParkShopPage {
  private readonly shops = inject(ParkShopService);
  private readonly appConfig = inject(AppConfigService);
  protected readonly stack = inject(PageStack);

  /**
   * Starts from whether the user has an id, and is overwritten by the login status on entry. A
   * change of the user computes it anew.
   */
  protected readonly signedIn = linkedSignal(() => !!this.appConfig.user().id);
  protected readonly list = new PagedList<ParkMallMerchant, { merchantName: string }>(
    (page, { merchantName }) => this.shops.getParkShopList(page, merchantName ?? ''),
  );

  /**
   * If the status completes without a value, the state known on entry is kept.
   */
  ionViewWillEnter() {
    this.appConfig
      .getLoginStatus()
      .pipe(defaultIfEmpty(this.signedIn()))
      .subscribe((signedIn) => {
        this.signedIn.set(signedIn);
        if (signedIn) this.list.refresh();
      });
  }

  /**
   * Ignored while signed out, as the list is not loaded then either.
   */
  protected search(merchantName: string) {
    if (this.signedIn()) this.list.narrow({ merchantName });
  }
}
