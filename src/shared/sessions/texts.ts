import { defineStrings } from '@/foundation/strings/define';

export const sessionTexts = defineStrings({
  en: {
    sessionCalledOff: 'Your session was cancelled',
    shareAfterRefusal: 'Customer service can tell you what becomes of the share that you paid.',
  },
  ar: {
    sessionCalledOff: 'أُلغيت جلستك',
    shareAfterRefusal: 'تستطيع خدمة العملاء إخبارك بما يحدث للحصة التي دفعتها.',
  },
});
