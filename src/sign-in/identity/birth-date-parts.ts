import { type LanguageCode } from '@/foundation/strings';
import { formatDate } from '@/foundation/text';

/** Gregorian; the month counts from 1. */
export type BirthDate = Record<'day' | 'month' | 'year', number | string>;

export const FIRST_BIRTH_DATE: BirthDate = { day: 1, month: 1, year: 1990 };

export const daysInMonth = ({ month, year }: BirthDate) =>
  new Date(Date.UTC(Number(year), Number(month), 0)).getUTCDate();

const twoDigits = (value: number | string) => String(value).padStart(2, '0');

/** "DD/MM/YYYY", as the patient reads it and as the patient's record keeps it. */
export const recordDate = ({ day, month, year }: BirthDate) =>
  `${twoDigits(day)}/${twoDigits(month)}/${year}`;

/** "YYYY-MM-DD", as the identity service wants it. */
export const serviceDate = ({ day, month, year }: BirthDate) =>
  `${year}-${twoDigits(month)}-${twoDigits(day)}`;

/** The names of the months, in Arabic or in English. */
export function getMonths(isArabic: boolean): string[] {
  const language: LanguageCode = isArabic ? 'ar' : 'en';
  return Array.from({ length: 12 }, (_, month) => formatDate(new Date(2000, month, 1), 'MMMM', language));
}

/** The years of birth to choose from: the hundred before this one, oldest first. */
export function getYears(): number[] {
  const thisYear = new Date().getFullYear();
  return Array.from({ length: 100 }, (_, index) => thisYear - 100 + index);
}
