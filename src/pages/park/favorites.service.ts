import { Injectable, inject } from '@angular/core';
import { map } from 'rxjs';
import { PageRequest, silent, withObject } from '@/kit/replies';
import { AppConfigService } from '@/providers/app-config-service';
import { ServerCalls } from '@/providers/server-calls';
import { ParkRecord } from './parks.service';

/** A park that a person keeps, or kept once. */
export interface FavoriteRecord {
  /** Missing while the person never kept the park. */
  id?: string | null;
  favoriteType?: 'PARK';
  businessObjId?: string;
  businessObjName?: string | null;
  userId?: string;
  userAccount?: string;
  /** 1 while it is kept. */
  status?: number | string | null;
  parkDto?: ParkRecord | null;
}

@Injectable({ providedIn: 'root' })
export class FavoritesService {
  private readonly favorites = new ServerCalls('SERVER_PORTAL', 'userFavorite/');
  private readonly user = inject(AppConfigService).user;

  userFavorite(page: PageRequest) {
    return this.favorites.postRows<FavoriteRecord>('list', {
      ...page,
      dir: 'asc',
      sort: 'id',
      map: {},
    });
  }

  getUserFavoriteForApp(businessObjId: string) {
    const query = { userId: this.user().id, businessObjId, favoriteType: 'PARK' };
    return this.favorites.get<FavoriteRecord>('getUserFavoriteForApp', query, silent);
  }

  /** Keeps a park. One that was kept before has a record already. */
  bookMark(park: ParkRecord, earlier?: FavoriteRecord) {
    const { id: userId = '', userAccount = '' } = this.user();
    const favorite: FavoriteRecord = {
      id: earlier?.id ?? '',
      favoriteType: 'PARK',
      businessObjId: park.id,
      businessObjName: park.parkName,
      userId,
      userAccount,
    };
    return this.favorites.change<FavoriteRecord>('bookMark', favorite, silent).pipe(map(withObject));
  }

  cancelBookMark(favorite: FavoriteRecord, options?: typeof silent) {
    return this.favorites.change<FavoriteRecord>('cancelBookMark', favorite, options);
  }
}
