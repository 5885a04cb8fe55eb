import type { FavoriteRecord } from '@/pages/park/favorites.service';
import { firstTenant, perAccount } from '../accounts';
import { Filter, Refusal, on, pageOf } from '../platform';
import { findPark, finderParks } from './parks';

const favoritesOf = perAccount(({ record }): FavoriteRecord[] =>
  record === firstTenant.record
    ? finderParks.slice(4, 16).map(({ id, parkName }, index) => ({
        id: `favorite-${index + 10}`,
        favoriteType: 'PARK',
        businessObjId: id,
        businessObjName: parkName,
        userId: record.id,
        userAccount: record.userAccount,
        status: 1,
      }))
    : [],
);

on('GET rest/portal/userFavorite/getUserFavoriteForApp', ({ query, user }) =>
  favoritesOf(user).find(({ businessObjId }) => businessObjId === query['businessObjId']),
);

on<FavoriteRecord>('POST rest/portal/userFavorite/bookMark', ({ body, user }) => {
  const favorites = favoritesOf(user);
  let favorite = favorites.find(({ businessObjId }) => businessObjId === body.businessObjId);
  if (!favorite) {
    favorite = { ...body, id: `favorite-${favorites.length + 10}` };
    favorites.push(favorite);
  }
  favorite.status = 1;
  return favorite;
});

on<FavoriteRecord>('POST rest/portal/userFavorite/cancelBookMark', ({ body, user }) => {
  const favorite = favoritesOf(user).find(({ id }) => id === body.id);
  if (!favorite) throw new Refusal('您没有收藏该园区');
  favorite.status = 0;
  return favorite;
});

on<Filter>('POST rest/portal/userFavorite/list', ({ body, user }) =>
  pageOf(
    favoritesOf(user)
      .filter(({ status }) => status === 1)
      .map((favorite) => ({ ...favorite, parkDto: findPark(favorite.businessObjId) })),
    body,
  ),
);
