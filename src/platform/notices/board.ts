import { type ReportedNotice } from './types';

/** A notice drawn in the page. Like a phone's, it leaves the screen by itself and stays in the list until pressed. */
export type PageNotice = ReportedNotice & { subtitle?: string; onScreen: boolean; press: () => void };

const MOST_KEPT = 50;

let notices: PageNotice[] = [];
const listeners = new Set<() => void>();

function change(next: PageNotice[]) {
  notices = next;
  listeners.forEach((listener) => listener());
}

/** Newest first. */
export const pageNotices = () => notices;

export function watchPageNotices(listener: () => void) {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

export function putUp(notice: Omit<PageNotice, 'onScreen'>) {
  const others = notices.filter(({ id }) => id !== notice.id);
  change([{ ...notice, onScreen: true }, ...others].slice(0, MOST_KEPT));
}

/** Takes notices off the screen and out of the list; all of them without ids. */
export const takeDown = (ids?: string[]) => change(ids ? notices.filter(({ id }) => !ids.includes(id)) : []);

/** Takes a notice off the screen only. */
export const hide = (id: string) =>
  change(notices.map((notice) => (notice.id === id ? { ...notice, onScreen: false } : notice)));

export function press(notice: PageNotice) {
  takeDown([notice.id]);
  notice.press();
}
