import { type Choice } from './contents';

const words = [
  { ar: 'أبدًا', en: 'Never' },
  { ar: 'نادرًا', en: 'Rarely' },
  { ar: 'أحيانًا', en: 'Sometimes' },
  { ar: 'غالبًا', en: 'Often' },
  { ar: 'دائمًا', en: 'Always' },
];

/** From "never" to "always". Measures that show the same words don't all count from the same number. */
export const frequencies = (first: 0 | 1): Choice[] =>
  words.map((label, at) => ({ label, value: at + first }));
