import { type ConfigType } from 'dayjs';
import { type LanguageCode, strings } from '@/foundation/strings';
import './arabic-dates';
import { convertArNumbersToEn } from './digits';
import { readDate } from './written-date';

/** Arabic words a count in four forms; the first two hold no number. */
export type CountForms = { one: string; two: string; few: string; many: string };

export function countLabel(count: number, { one, two, few, many }: CountForms) {
  if (count === 1) return one;
  if (count === 2) return two;
  return `${count} ${count >= 3 && count <= 10 ? few : many}`;
}

/** For names that come in small letters, such as those of professions. */
export const capital = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

/**
 * A date in the words of the language, always with the digits 0 to 9, and an empty text for what names no date. Years
 * are "YYYY": "yyyy" stays as it is.
 */
export function formatDate(date: ConfigType, format: string, language: LanguageCode = strings.getLanguage()) {
  const day = readDate(date);
  return day.isValid() ? convertArNumbersToEn(day.locale(language).format(format)) : '';
}

/** "Thu 24 Dec". Arabic writes the days of the week out. */
export const dayLabel = (date: ConfigType) =>
  formatDate(date, strings.getLanguage() === 'ar' ? 'dddd D MMM' : 'ddd D MMM');
