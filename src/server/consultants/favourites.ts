import { type FavItemTypes } from '@/server/app-types';
import { http } from '@/server/client';
import { mapped } from '@/server/failures';
import { keyOf, type PageEnvelope, pageUnlessLast, usePagedQuery, useServerMutation } from '@/server/query';

type Favourite = { itemType: FavItemTypes; itemId: string };

export async function addFavApi({ itemType, itemId }: Favourite) {
  await mapped(http.put<unknown>('api/favorites/add', { itemType, itemId }));
  return true;
}

export async function removeFromFavApi({ itemType, itemId }: Favourite) {
  return (await mapped(http.put<unknown>('api/favorites/remove', { itemType, itemId }))).data;
}

export const useAddFav = () =>
  useServerMutation({ mutationKey: ['addToFav'], mutationFn: addFavApi, repeats: 3 });
export const useRemoveFav = () =>
  useServerMutation({ mutationKey: ['RemoveFromFav'], mutationFn: removeFromFavApi, repeats: 3 });

export const getFavouritesApi = async (itemType: FavItemTypes | undefined, page: number) =>
  (await http.get<PageEnvelope>('api/favorites', { params: { page, itemType: itemType || undefined } })).data;

export const favouritesKey = keyOf('myFavourites');

/** What the patient has marked of one kind; `read` is the reader of that kind, for instance `readConsultant`. */
export const useGetMyFavourites = <Item>(
  itemType: FavItemTypes | undefined,
  read: (record: unknown) => Item,
) =>
  usePagedQuery<unknown, Item>({
    queryKey: favouritesKey(itemType),
    loadPage: (page) => getFavouritesApi(itemType, page),
    nextPage: pageUnlessLast,
    shape: read,
  });
