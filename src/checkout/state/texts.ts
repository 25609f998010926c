import { defineStrings } from '@/foundation/strings/define';

export const stateTexts = defineStrings({
  en: {},
  ar: {},
});
