import { makeWatched } from '../watched';
import { type ReportedNotice } from './types';

/** A notice drawn in the page. Like a phone's, it leaves the screen by itself and stays in the list until pressed. */
export type PageNotice = ReportedNotice & { subtitle?: string; onScreen: boolean; press: () => void };

const MOST_KEPT = 50;
const MOST_ON_SCREEN = 3;

const { get, set, watch } = makeWatched<PageNotice[]>([]);

/** Newest first. */
export const pageNotices = get;

export const watchPageNotices = watch;

/** Notices with the same card replace each other on the screen, such as the messages of a chat. */
export const cardOf = ({ id, data: { action, consultant, appointmentId } }: ReportedNotice) =>
  action === 'new_message_to_patient' ? `chat ${String(consultant ?? appointmentId)}` : id;

/** Earlier notices give way and don't come back: a burst of them covers the page no longer than one does. */
export function putUp(notice: Omit<PageNotice, 'onScreen'>) {
  const others = get().filter(({ id }) => id !== notice.id);
  const stay = others
    .filter((other) => other.onScreen && cardOf(other) !== cardOf(notice))
    .slice(0, MOST_ON_SCREEN - 1);
  const behind = others.map((other) => ({ ...other, onScreen: stay.includes(other) }));
  set([{ ...notice, onScreen: true }, ...behind].slice(0, MOST_KEPT));
}

/** Takes notices off the screen and out of the list, or all of them without `ids`. */
export const takeDown = (ids?: string[]) => set(ids ? get().filter(({ id }) => !ids.includes(id)) : []);

/** Takes a notice off the screen only. */
export const hide = (id: string) =>
  set(get().map((notice) => (notice.id === id ? { ...notice, onScreen: false } : notice)));

export function press(notice: PageNotice) {
  takeDown([notice.id]);
  notice.press();
}
