import { defineStrings } from '@/foundation/strings/define';

export const favouritesTexts = defineStrings({
  en: {},
  ar: {},
});
