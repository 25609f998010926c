import { defineStrings } from '@/foundation/strings/define';

export const sectionsTexts = defineStrings({
  en: {},
  ar: {},
});
