import { defineStrings } from '@/foundation/strings/define';

export const instantTexts = defineStrings({
  en: {},
  ar: {},
});
