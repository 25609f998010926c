import { strings } from '@/foundation/strings';
import { formatDate } from '@/foundation/text';
import { type NearestIdleTime } from './consultant-record';

const MINUTE = 60_000;
const two = (number: number) => String(number).padStart(2, '0');

const minutesOf = (clock: string) => {
  const [, hour = '0', minute = '0', marker = ''] = /^\s*(\d+):(\d+)\s*([ap]?)/i.exec(clock) ?? [];
  return (Number(hour) % 12) * 60 + Number(minute) + (marker.toLowerCase() === 'p' ? 720 : 0);
};

/** The day that the slot names, and the moment at which it starts. They only differ in old schedules. */
export function readSlot({ date, time }: NearestIdleTime) {
  if (!time) return undefined;
  const [day = 1, month = 1, year = 1970] = date.split('/').map(Number);
  // New schedules count the minutes of a day, old ones milliseconds, which are far more, or write a time.
  if (Number(time.from) < 1e6) {
    const start = new Date(Date.UTC(year, month - 1, day) + Number(time.from) * MINUTE);
    return { day: start, start };
  }
  const from = Number(time.from);
  const start = from ? new Date(from) : new Date(year, month - 1, day, 0, minutesOf(String(time.from)));
  return { day: new Date(year, month - 1, day), start };
}

/** "01:00 PM". The date library calls noon morning in Arabic. */
export function clockText(moment: Date, isArabic: boolean) {
  const hour = moment.getHours();
  const marker = (isArabic ? ['ص', 'م'] : ['AM', 'PM'])[hour < 12 ? 0 : 1];
  return `${two(hour % 12 || 12)}:${two(moment.getMinutes())} ${marker}`;
}

/** The nearest free slot in the time of this device: "05 Mar • 01:00 PM". */
export function getNearestIdleTime(
  nearest: NearestIdleTime | null | undefined,
  isArabic: boolean,
  otherwise: string = strings.none,
): string {
  const slot = nearest && readSlot(nearest);
  if (!slot) return otherwise;
  const day = formatDate(slot.day, 'DD MMM', isArabic ? 'ar' : 'en');
  return `${day} • ${clockText(slot.start, isArabic)}`;
}

const categories: Record<string, string> = { 'Family Consultant': 'أسرية', Psychological: 'نفسية' };

export const getCategory = (speciality: string, isArabic: boolean): string =>
  isArabic ? (categories[speciality] ?? '') : speciality;
