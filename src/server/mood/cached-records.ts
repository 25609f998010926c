import { type InfiniteData, type Query } from '@tanstack/react-query';
import dayjs from 'dayjs';
import { serverNow } from '@/foundation/server-time';
import { keyOf, type PageEnvelope, queryClient } from '@/server/query';
import { type MoodRecord } from './records';
import { type DateOrder } from './requests';

type Page = PageEnvelope<MoodRecord> & { sortByDate?: DateOrder };
type Pages = InfiniteData<Page, number>;

export const moodRecordsKey = keyOf('mood-records');
export const moodSummaryKey = keyOf('mood-records-summary');
export const moodCounterKey = keyOf('mood-counter-summary');

/** Whether the list is loaded to its end. */
const isWhole = (last: Page | undefined) => !last || (last.page ?? 1) >= (last.pageCount ?? 1);

function edit(key: readonly unknown[], change: (pages: Page[]) => Page[]) {
  queryClient.setQueriesData<Pages>(
    { queryKey: key },
    (cached) => cached && { ...cached, pages: change(cached.pages) },
  );
}

const eachRecord = (change: (records: MoodRecord[]) => MoodRecord[]) => (pages: Page[]) =>
  pages.map((page) => ({ ...page, data: change(page.data ?? []) }));

/** Adds a record once: at the start of newest-first lists, at the end of others if that is loaded. */
const withRecord = (record: MoodRecord) => (pages: Page[]) => {
  const last = pages.at(-1);
  if (!last) return pages;
  const isNewestFirst = last.sortByDate === 'DESC';
  if (!isNewestFirst && !isWhole(last)) return pages;
  const place = isNewestFirst ? 0 : pages.length - 1;
  return pages.map((page, index) => {
    const data = page.data ?? [];
    if (index !== place) return page;
    return { ...page, data: isNewestFirst ? [record, ...data] : [...data, record] };
  });
};

/** A reply that is being loaded doesn't have the change and would undo it, so it is asked for again. */
const isOnItsWay = ({ state }: Query) => state.fetchStatus === 'fetching';

/**
 * A record that comes or goes moves all later ones on the server's pages. The next page would then repeat a
 * record, or miss one. So such a list is loaded again.
 */
const isShifted = (query: Query) =>
  isOnItsWay(query) || !isWhole((query.state.data as Pages | undefined)?.pages.at(-1));

/** Only the server can count reasons and days, so those that are in view are read again. */
function reload(predicate: (query: Query) => boolean) {
  void queryClient.invalidateQueries({ queryKey: moodRecordsKey(), predicate });
  void queryClient.invalidateQueries({ queryKey: moodSummaryKey() });
  void queryClient.invalidateQueries({ queryKey: moodCounterKey() });
}

/** Puts a new record into the lists that hold this moment, so that every open one shows it without asking again. */
export function addToCache(patientId: string | undefined, record: MoodRecord) {
  const now = dayjs(serverNow());
  const spans = [
    [now.subtract(6, 'day').startOf('day'), now.endOf('day')],
    [now.startOf('month'), now.endOf('month')],
    [now.startOf('day'), now.endOf('day')],
  ];
  for (const [start, end] of spans) {
    edit(moodRecordsKey(patientId, start!.valueOf(), end!.valueOf()), withRecord(record));
  }
  edit(moodRecordsKey(patientId, null, null, 'DESC'), withRecord(record));
  reload(isShifted);
}

export function replaceInCache(record: MoodRecord) {
  edit(
    moodRecordsKey(),
    eachRecord((records) => records.map((one) => (one._id === record._id ? record : one))),
  );
  reload(isOnItsWay);
}

export function removeFromCache(id: string) {
  edit(
    moodRecordsKey(),
    eachRecord((records) => records.filter((one) => one._id !== id)),
  );
  reload(isShifted);
}
