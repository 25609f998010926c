import { addEntry, setAlarm } from './service';
import { type CalendarEntry } from './types';

export type { CalendarEntry };

/**
 * Writes an entry into the patient's own calendar, after asking for the permission. Gives the entry's id, or
 * null when the patient refuses. A browser gives the entry as a file; call it while a tap is handled.
 */
export const addToCalendar = (entry: CalendarEntry): Promise<string | null> => addEntry(entry);

/** Lets the calendar remind the patient of an entry that `addToCalendar` has written. */
export const addAlarm = (id: string, entry: CalendarEntry, minutesBefore: number): Promise<void> =>
  setAlarm(id, entry, minutesBefore);
