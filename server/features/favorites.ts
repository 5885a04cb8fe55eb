/*
 * Keeps a list of favorite parks for each account, with examples for the first tenant. The
 * handlers change the list they get from favoritesOf, so they rely on perAccount handing back the
 * same one each time. A cancelled favorite stays stored with status 0 and is left out of the list
 * call.
 */
import type { FavoriteRecord } from '@/pages/park/favorites.service';
import { firstTenant, perAccount } from '../accounts';
import { Filter, matching, newId, on, pageOf, rowWith } from '../platform';
import { findPark, finderParks } from './parks';

const favoritesOf = perAccount(({ record }): (FavoriteRecord & { id: string })[] =>
  record === firstTenant.record
    ? finderParks.slice(4, 16).map(({ id, parkName }) => ({
        id: newId('favorite'),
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
  const known = favorites.find(({ businessObjId }) => businessObjId === body.businessObjId);
  // A favorite cancelled earlier is found here and set back to 1, so it keeps its id and no second
  // row arises for the same object.
  const favorite = known ?? { ...body, id: newId('favorite') };
  if (!known) favorites.push(favorite);
  return Object.assign(favorite, { status: 1 });
});

on<FavoriteRecord>('POST rest/portal/userFavorite/cancelBookMark', ({ body, user }) =>
  Object.assign(rowWith(favoritesOf(user), body.id), { status: 0 }),
);

on<Filter>('POST rest/portal/userFavorite/list', ({ body, user }) =>
  pageOf(
    favoritesOf(user)
      .filter(matching({ status: 1 }))
      .map((favorite) => ({ ...favorite, parkDto: findPark(favorite.businessObjId) })),
    body,
  ),
);
