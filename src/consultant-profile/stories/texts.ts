import { defineStrings } from '@/foundation/strings/define';

export const storiesTexts = defineStrings({
  en: {},
  ar: {},
});
