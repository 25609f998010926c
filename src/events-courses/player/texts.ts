import { defineStrings } from '@/foundation/strings/define';

export const playerTexts = defineStrings({
  en: { nextFilm: 'Next: {title}' },
  ar: { nextFilm: 'التالي: {title}' },
});
