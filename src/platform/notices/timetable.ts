import { type DeviceNotice, type ReportedNotice, type ScheduledNotice } from './types';

const KEY = 'halvio.scheduled-notices';
/** Timers can't be set further ahead than this. */
const LONGEST_TIMER = 2 ** 31 - 1;

type Entry = Omit<ScheduledNotice, 'date' | 'id'> & { id: string; time: number };

/** Notices for later. A page only shows them while it is open: those it missed come when it opens again. */
export function createTimetable(due: (id: string, notice: DeviceNotice) => void) {
  let entries: Entry[] = [];
  let timer: ReturnType<typeof setTimeout> | undefined;

  try {
    entries = JSON.parse(localStorage.getItem(KEY) ?? '[]') as Entry[];
  } catch {
    // What was stored can't be read, so there is nothing to wait for.
  }

  function save(next: Entry[]) {
    entries = next.toSorted((one, other) => one.time - other.time);
    try {
      localStorage.setItem(KEY, JSON.stringify(entries));
    } catch {
      // The notices couldn't be stored, but still come while this page is open.
    }
    wait();
  }

  function wait() {
    clearTimeout(timer);
    const next = entries[0];
    if (!next) return;
    timer = setTimeout(run, Math.min(Math.max(next.time - Date.now(), 0), LONGEST_TIMER));
  }

  function run() {
    const now = Date.now();
    const arrived = entries.filter(({ time }) => time <= now);
    save(entries.filter(({ time }) => time > now));
    arrived.forEach((entry) => due(entry.id, entry));
  }

  return {
    start: wait,
    add: (id: string, { date, ...notice }: ScheduledNotice) =>
      save([...entries.filter((entry) => entry.id !== id), { ...notice, id, time: date.getTime() }]),
    remove: (id?: string) => save(id === undefined ? [] : entries.filter((entry) => entry.id !== id)),
    list: (): (ReportedNotice & { date: Date })[] =>
      entries.map(({ id, title, body, data = {}, time }) => ({
        id,
        title,
        body,
        data,
        date: new Date(time),
      })),
  };
}
