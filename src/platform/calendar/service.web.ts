import { openFile } from '../files';
import { addressOf } from '../files/page-files.web';
import { newUuid } from '../uuid';
import { calendarFile } from './calendar-file';
import { type CalendarEntry } from './types';

const give = (content: string) =>
  openFile({
    uri: addressOf(new Blob([content], { type: 'text/calendar' })),
    name: 'halvio.ics',
    mimeType: 'text/calendar',
  });

export async function addEntry(entry: CalendarEntry): Promise<string | null> {
  const id = newUuid();
  await give(calendarFile(id, entry));
  return id;
}

export const setAlarm = (id: string, entry: CalendarEntry, minutesBefore: number) =>
  give(calendarFile(id, entry, minutesBefore));
