import { makeWatched } from '../watched';
import { type ReportedNotice } from './types';

/** A notice drawn in the page. Like a phone's, it leaves the screen by itself and stays in the list until pressed. */
export type PageNotice = ReportedNotice & { subtitle?: string; onScreen: boolean; press: () => void };

const MOST_KEPT = 50;

const { get, set, watch } = makeWatched<PageNotice[]>([]);

/** Newest first. */
export const pageNotices = get;

export const watchPageNotices = watch;

export function putUp(notice: Omit<PageNotice, 'onScreen'>) {
  const others = get().filter(({ id }) => id !== notice.id);
  set([{ ...notice, onScreen: true }, ...others].slice(0, MOST_KEPT));
}

/** Takes notices off the screen and out of the list; all of them without ids. */
export const takeDown = (ids?: string[]) => set(ids ? get().filter(({ id }) => !ids.includes(id)) : []);

/** Takes a notice off the screen only. */
export const hide = (id: string) =>
  set(get().map((notice) => (notice.id === id ? { ...notice, onScreen: false } : notice)));

export function press(notice: PageNotice) {
  takeDown([notice.id]);
  notice.press();
}
