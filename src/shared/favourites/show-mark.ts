import { type QueryKey } from '@tanstack/react-query';
import { type FavItemTypes } from '@/server/app-types';
import { consultantInCache, consultantKey, type ConsultantRecord, favouritesKey } from '@/server/consultants';
import { type EventDetails, eventDetailsKey, type EventRecord } from '@/server/events';
import { programKey, type ProgramRecord } from '@/server/programs';
import { pageAfter, type PageEnvelope, queryClient } from '@/server/query';
import {
  getCachedData,
  getInfiniteCachedData,
  setCachedData,
  setInfiniteCachedData,
} from '@/ui-kit/cache-editing';

/** A consultant, a program or an event that can be kept as a favourite. */
export type Markable = {
  itemType: FavItemTypes;
  itemId: string;
  /** The program's or event's record as the server gave it. The favourites make their own card of it. */
  record?: ProgramRecord | EventRecord;
  /** The consultant's number of marks changes too. */
  isCounted?: boolean;
};

type Entry = { _id: string; isFav?: boolean };

function editPages(queryKey: QueryKey, edit: (pages: Entry[][]) => Entry[][]) {
  const { cachedData, cachedPages } = getInfiniteCachedData<Entry>({ queryClient, queryKey });
  if (cachedPages)
    setInfiniteCachedData({ queryClient, queryKey, cachedData, cachedPages: edit(cachedPages) });
}

function editRecord<Value>(queryKey: QueryKey, edit: (value: Value) => Value) {
  const value = getCachedData<Value>({ queryClient, queryKey });
  if (value) setCachedData({ queryClient, queryKey, data: edit(value) });
}

/** Makes sure that the item is in the list once, or not at all. The list may have loaded again meanwhile. */
function setInFavourites({ itemType, itemId, ...item }: Markable, isFav: boolean) {
  // A profile shows a consultant with a finished price and picture. The list needs the original record.
  const record = item.record ?? consultantInCache(itemId);
  const isMeant = ({ _id }: Entry) => _id === itemId;
  editPages(favouritesKey(itemType), (pages) => {
    if (!isFav) return pages.map((page) => page.filter((entry) => !isMeant(entry)));
    if (!record || pages.flat().some(isMeant)) return pages;
    return pages.map((page, at) => (at ? page : [record, ...page]));
  });
}

/** Lists of all kinds show the same item: a tab, the home page, a consultant's own events. */
function setInLists(itemId: string, isFav: boolean) {
  const isMeant = ({ _id }: Entry) => _id === itemId;
  for (const { queryKey, state } of queryClient.getQueryCache().findAll()) {
    if (!Array.isArray((state.data as { pages?: unknown } | undefined)?.pages)) continue;
    const { cachedPages = [] } = getInfiniteCachedData<Entry>({ queryClient, queryKey });
    if (!cachedPages.flat().some(isMeant)) continue;
    editPages(queryKey, (pages) =>
      pages.map((page) => page.map((entry) => (isMeant(entry) ? { ...entry, isFav } : entry))),
    );
  }
}

const setInRecord: Record<FavItemTypes, (item: Markable, isFav: boolean) => void> = {
  consultant: ({ itemId, isCounted }, isFav) =>
    editRecord<ConsultantRecord>(consultantKey(itemId), (consultant) => {
      const change = isCounted && consultant.isFav !== isFav ? (isFav ? 1 : -1) : 0;
      return { ...consultant, isFav, favCount: consultant.favCount + change };
    }),
  program: ({ itemId }, isFav) =>
    editRecord<ProgramRecord>(programKey(itemId), (program) => ({ ...program, isFav })),
  event: ({ itemId }, isFav) =>
    editRecord<EventDetails>(eventDetailsKey(itemId), (details) => ({
      ...details,
      event: { ...details.event, isFav },
    })),
};

/** Shows everywhere whether the item is a favourite. Lists that aren't loaded stay as they are. */
export function showMark(item: Markable, isFav: boolean) {
  setInFavourites(item, isFav);
  setInLists(item.itemId, isFav);
  setInRecord[item.itemType](item, isFav);
}

/** Without this item the server's next page begins one later, so the loaded pages are read again first. */
export function closeGap(itemType: FavItemTypes) {
  const queryKey = favouritesKey(itemType);
  const last = getCachedData<{ pages: PageEnvelope[] }>({ queryClient, queryKey })?.pages.at(-1);
  if (!last || !(pageAfter('pageNumber')(last) ?? pageAfter('pageCount')(last))) return;
  void queryClient.invalidateQueries({ queryKey });
}
