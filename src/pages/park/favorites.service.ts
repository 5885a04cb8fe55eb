import { Injectable, inject } from '@angular/core';
import { map } from 'rxjs';
import { PageRequest, silent, withObject } from '@/kit/replies';
import { AppConfigService } from '@/providers/app-config-service';
import { ServerCalls } from '@/providers/server-calls';
import { ParkRecord } from './parks.service';

/** A park that is or was a person's favourite. */
export interface FavoriteRecord {
  /** Missing if the park has never been a favourite. */
  id?: string | null;
  favoriteType?: 'PARK';
  businessObjId?: string;
  businessObjName?: string | null;
  userId?: string;
  userAccount?: string;
  /** 1 while the park is a favourite. */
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

  /** Adds a park to the favourites. `earlier` is its record if it has been one before. */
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
