import { defineStrings } from '@/foundation/strings/define';

export const optionsTexts = defineStrings({
  en: {},
  ar: {},
});
