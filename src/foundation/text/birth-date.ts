import umalqura from '@umalqura/core';
import dayjs, { type Dayjs } from 'dayjs';
import utc from 'dayjs/plugin/utc';

dayjs.extend(utc);

// Birth years up to this one are Hijri. Texts are compared, so a part of one or two characters is as well.
const lastHijriYear = '1880';

/** @deprecated Nothing uses it; take `ageOf`. */
export function getDateFormatFoCheck18Years(date?: string | null) {
  const first = (date ?? '').split('/')[0] ?? '';
  if (first.length === 2) return 'DD/MM/YYYY';
  return first > lastHijriYear ? 'YYYY/MM/DD' : 'iYYYY/iMM/iDD';
}

export function isHijriDOB(date?: string | null) {
  if (!date) return false;
  const year = date.split('/').find((part) => part.length === 4);
  return !year || year <= lastHijriYear;
}

/**
 * The start of the day of birth in UTC, or nothing when it can't be read. Year first or day first, with slashes or, in
 * old records, dashes; the year alone tells the calendar.
 */
export function readBirthDate(date?: string | null): Dayjs | undefined {
  const parts = (date ?? '').split(/[/-]/);
  if (parts[0]?.length !== 4) parts.reverse();
  if (!/^\d{4},\d{1,2},\d{1,2}$/.test(parts.join())) return undefined;
  const [year, month, day] = parts.map(Number) as [number, number, number];
  if (isHijriDOB(parts.join('/'))) {
    try {
      const { gy, gm, gd } = umalqura.$.hijriToGregorian(year, month, day);
      return dayjs.utc(Date.UTC(gy, gm, gd));
    } catch {
      return undefined;
    }
  }
  const born = dayjs.utc(Date.UTC(year, month - 1, day));
  return born.month() + 1 === month && born.date() === day ? born : undefined;
}

/** Whole years lived, or nothing without a readable birth date. */
export const ageOf = (date?: string | null, now: Date = new Date()) => {
  const born = readBirthDate(date);
  return born && dayjs.utc(now).diff(born, 'year');
};
