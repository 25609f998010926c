import { defineStrings } from '@/foundation/strings/define';

export const successTexts = defineStrings({
  en: {},
  ar: {},
});
