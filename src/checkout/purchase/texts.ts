import { defineStrings } from '@/foundation/strings/define';

export const purchaseTexts = defineStrings({
  en: {},
  ar: {},
});
