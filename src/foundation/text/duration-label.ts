import { strings } from '@/foundation/strings';
import { type CountForms, countLabel } from './labels';

/** Hours, minutes and seconds of so many seconds; zeros for what is over. */
export function timeParts(seconds?: number | null): [hours: number, minutes: number, seconds: number] {
  const whole = Math.max(0, Math.round(seconds || 0));
  return [Math.floor(whole / 3600), Math.floor(whole / 60) % 60, whole % 60];
}

const asClock = (parts: number[]) => parts.map((part) => String(part).padStart(2, '0')).join(':');

/** Seconds as a clock: "02:05", with the hours in front from one hour on. */
export function getDurationLabel(seconds?: number | null) {
  const parts = timeParts(seconds);
  return asClock(parts[0] ? parts : parts.slice(1));
}

/** The same, always with the hours: "00:02:05". All of them are written, also those beyond 99. */
export const countdownLabel = (seconds: number) => asClock(timeParts(seconds));

/** How long a session lasts: "45 minutes". "" where that isn't known. */
export const sessionLength = (minutes?: number) => (minutes ? `${minutes} ${strings.minutes}` : '');

/** A count in words for a sentence; "" for none. Arabic has another word for two after "within" or "since". */
const counter =
  (arabic: CountForms & { twoAsObject: string }, english: string) =>
  (count: number, isArabic: boolean, isObject = false) => {
    if (!(count > 0)) return '';
    if (!isArabic) return `${count} ${english}${count === 1 ? '' : 's'}`;
    return countLabel(count, isObject ? { ...arabic, two: arabic.twoAsObject } : arabic);
  };

export const getDaysLabel = counter(
  { one: 'يوم واحد', two: 'يومان', twoAsObject: 'يومين', few: 'أيام', many: 'يوم' },
  'day',
);

export const getHoursLabel = counter(
  { one: 'ساعة واحدة', two: 'ساعتان', twoAsObject: 'ساعتين', few: 'ساعات', many: 'ساعة' },
  'hour',
);

export const getMinutesLabel = counter(
  { one: 'دقيقة واحدة', two: 'دقيقتان', twoAsObject: 'دقيقتين', few: 'دقائق', many: 'دقيقة' },
  'minute',
);

export const getSecondsLabel = counter(
  { one: 'ثانية واحدة', two: 'ثانيتان', twoAsObject: 'ثانيتين', few: 'ثواني', many: 'ثانية' },
  'second',
);
