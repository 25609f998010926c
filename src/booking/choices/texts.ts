import { defineStrings } from '@/foundation/strings/define';

export const choicesTexts = defineStrings({
  en: {},
  ar: {},
});
