import { type LanguageCode } from '@/foundation/strings';
import { arabicSvg, englishSvg } from '@/ui-kit/icons/flags';

export interface Language {
  code: LanguageCode;
  /** The name in the language itself, since a patient may not read any other. */
  name: string;
  /** The name in statistics. */
  label: 'Arabic' | 'English';
  flag: string;
}

export const languages: readonly Language[] = [
  { code: 'ar', name: 'العربية', label: 'Arabic', flag: arabicSvg },
  { code: 'en', name: 'English', label: 'English', flag: englishSvg },
];

export const languageOf = (code: LanguageCode) => languages.find((language) => language.code === code)!;
