import { type LanguageCode, strings } from '@/foundation/strings';

const units = [
  { size: 1_000_000, en: 'M', ar: ' مليون' },
  { size: 1000, en: 'K', ar: ' ألف' },
];

/** A count in a small place: 999, 1.2K, 3M. What is left out is never rounded up. */
export function formatCompactNumber(count: number, language: LanguageCode = strings.getLanguage()) {
  const unit = units.find(({ size }) => count >= size);
  return unit ? `${Math.floor((count * 10) / unit.size) / 10}${unit[language]}` : String(count);
}
