import { type FavItemTypes } from '@/server/app-types';
import { http } from '@/server/client';
import { mapped } from '@/server/failures';
import { keyOf, type PageEnvelope, useCustomMutation, useScrollInfiniteQuery } from '@/server/query';

type Favourite = { itemType: FavItemTypes; itemId: string };

export async function addFavApi({ inputs: { itemType, itemId } }: { inputs: Favourite }) {
  await mapped(http.put<unknown>('api/favorites/add', { itemType, itemId }));
  return true;
}

export async function removeFromFavApi({ inputs: { itemType, itemId } }: { inputs: Favourite }) {
  return (await mapped(http.put<unknown>('api/favorites/remove', { itemType, itemId }))).data;
}

export const useAddFav = () => useCustomMutation({ url: 'addToFav', api: addFavApi });
export const useRemoveFav = () => useCustomMutation({ url: 'RemoveFromFav', api: removeFromFavApi });

export const getFavouritesApi = async (itemType: FavItemTypes | undefined, page: number) =>
  (await http.get<PageEnvelope>('api/favorites', { params: { page, itemType: itemType || undefined } })).data;

export const favouritesKey = keyOf('myFavourites');

/** What the patient has marked of one kind; `read` is the reader of that kind, for instance `readConsultant`. */
export const useGetMyFavourites = <Item>(
  itemType: FavItemTypes | undefined,
  read: (record: unknown) => Item,
) =>
  useScrollInfiniteQuery<unknown, Item>({
    name: favouritesKey.root,
    dependedKey: itemType,
    fetcher: (page) => getFavouritesApi(itemType, page),
    shape: read,
  });
