import { type LanguageCode } from '@/foundation/strings';
import { formatDate } from '@/foundation/text';
import { type ShownRecord, type ShownMood } from '@/server/mood';
import { addDays, dayKey } from '@/shared/calendar/days';

/** A mood for a week that has no record, so that the patient sees what the chart will look like. */
type Example = { inActive: true; mood: Pick<ShownMood, 'rank' | 'image' | 'blurhash'> };

export type WeekDayEntry = {
  /** "2026-12-23" */
  _id: string;
  dayName: string;
  /** The latest record of the day. */
  data?: ShownRecord | Example;
};

export const isRecord = (data: WeekDayEntry['data']): data is ShownRecord =>
  data !== undefined && !('inActive' in data);

/** The last seven days, oldest first. `records` come newest first. */
export function weekOf(
  today: string,
  records: readonly ShownRecord[],
  moods: readonly ShownMood[],
  language: LanguageCode,
): WeekDayEntry[] {
  return [6, 5, 4, 3, 2, 1, 0].map((back) => {
    const day = addDays(today, -back);
    const key = dayKey(day);
    const example = records.length ? undefined : moods[back];
    return {
      _id: key,
      dayName: formatDate(day, 'ddd', language),
      data:
        records.find(({ date }) => dayKey(new Date(date)) === key) ??
        (example && { inActive: true, mood: example }),
    };
  });
}

/** The earliest record of each day of a month. `records` come oldest first. */
export function marksOf(records: readonly ShownRecord[]): Map<string, ShownRecord> {
  const marks = new Map<string, ShownRecord>();
  for (const record of records) {
    const key = dayKey(new Date(record.date));
    if (!marks.has(key)) marks.set(key, record);
  }
  return marks;
}
