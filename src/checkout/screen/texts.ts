import { defineStrings } from '@/foundation/strings/define';

export const screenTexts = defineStrings({
  en: {},
  ar: {},
});
