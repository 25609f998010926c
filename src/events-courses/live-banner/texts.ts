import { defineStrings } from '@/foundation/strings/define';

export const liveBannerTexts = defineStrings({
  en: { live: 'Live', members: 'Members: {val}' },
  ar: { live: 'مباشر', members: 'الأعضاء: {val}' },
});
