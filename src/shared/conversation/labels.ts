import dayjs from 'dayjs';
import { meridiem } from '@/foundation/store/format-appointment';
import { strings } from '@/foundation/strings';
import { formatDate } from '@/foundation/text';
import { dayKey } from '@/shared/calendar/days';

const KILOBYTE = 1024;
const MEGABYTE = 1024 ** 2;

/** "488KB"; nothing without a size. */
export function calculateFileSize(bytes: number | undefined, isArabic: boolean): string {
  if (!bytes) return '';
  const megabytes = Math.round(bytes / MEGABYTE);
  if (megabytes === 0) {
    const kilobytes = Math.round(bytes / KILOBYTE);
    return isArabic ? `${kilobytes} كيلوبايت` : `${kilobytes}KB`;
  }
  return isArabic ? `${megabytes} ميغابايت` : `${megabytes}MB`;
}

export function getPagesLabel(count: number | undefined, isArabic: boolean): string {
  if (!count) return '';
  if (count === 1) return isArabic ? 'صفحة واحدة' : '1 page';
  if (count === 2) return isArabic ? 'صفحتان' : '2 pages';
  return `${count} ${isArabic ? 'صفحات' : 'pages'}`;
}

/** The hour of a message of today, with the day in front of older ones. */
export function getTimeLabel(timestamp: number, isArabic: boolean, today: string): string {
  if (!timestamp) return '';
  const time = dayjs(timestamp);
  const day = dayKey(time.toDate()) === today ? strings.today : formatDate(time, 'DD MMM');
  return `${day} ${time.format('h:mm')} ${meridiem(time, isArabic)}`;
}

/** The ending of a file's name or address in small letters, "" without one. What follows the dot of "Dr. Sara" is none. */
export const endingOf = (address: string | null | undefined) =>
  /\.([a-z\d]+)$/i.exec((address ?? '').replace(/[?#].*$/, ''))?.[1]?.toLowerCase() ?? '';
