import { type LanguageCode } from '@/foundation/strings';
import { arabicSvg, englishSvg } from '@/ui-kit/icons/flags';

export interface Language {
  code: LanguageCode;
  /** In the language itself: a patient may read no other. */
  name: string;
  /** What statistics call it. */
  label: 'Arabic' | 'English';
  flag: string;
}

export const languages: readonly Language[] = [
  { code: 'ar', name: 'العربية', label: 'Arabic', flag: arabicSvg },
  { code: 'en', name: 'English', label: 'English', flag: englishSvg },
];

export const languageOf = (code: LanguageCode) => languages.find((language) => language.code === code)!;
