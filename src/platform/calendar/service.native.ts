import { type ExpoCalendar, type ExpoCalendarEvent } from 'expo-calendar';
import { type Calendar } from 'expo-calendar/legacy';
import { isIos } from '../device';
import { requestPermission } from '../permissions';
import { type CalendarEntry } from './types';

/** The library's types describe its browser version, which lacks these fields. */
type PhoneCalendar = ExpoCalendar & Partial<Calendar>;
type PhoneEvent = ExpoCalendarEvent & { id: string };

const library = () => import('expo-calendar');

/** The entries written since the start, by their ids. An iPhone doesn't find an entry again by its id. */
const written = new Map<string, ExpoCalendarEvent>();

/** Android doesn't say which calendar new entries belong in, so this chooses one. */
async function calendarToWriteInto() {
  const { EntityTypes, getCalendars, getDefaultCalendarSync } = await library();
  if (isIos) return getDefaultCalendarSync();
  const calendars: PhoneCalendar[] = await getCalendars(EntityTypes.EVENT);
  const writable = calendars.filter(({ allowsModifications }) => allowsModifications);
  const shown = writable.filter(({ isVisible }) => isVisible !== false);
  const calendar = shown.find(({ isPrimary }) => isPrimary) ?? shown[0] ?? writable[0];
  if (!calendar) throw new Error('This phone has no calendar to write into.');
  return calendar;
}

export async function addEntry({ title, start, end }: CalendarEntry): Promise<string | null> {
  // The alarm is put into the entry later, so the right to add entries alone is not enough.
  if ((await requestPermission('calendar')) !== 'granted') return null;
  const calendar = await calendarToWriteInto();
  const event = (await calendar.createEvent({ title, startDate: start, endDate: end })) as PhoneEvent;
  written.set(event.id, event);
  return event.id;
}

export async function setAlarm(id: string, _entry: CalendarEntry, minutesBefore: number) {
  const { AlarmMethod } = await library();
  const event = written.get(id);
  if (!event) throw new Error('This entry was not written by the app.');
  await event.update({ alarms: [{ relativeOffset: -minutesBefore, method: AlarmMethod.ALERT }] });
}
