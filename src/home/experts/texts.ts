/*
 * Holds the title above the suggested consultants and the refund promise on their cards, in
 * English and Arabic.
 */
import { defineStrings } from '@/foundation/strings/define';

export const homeExpertsTexts = defineStrings({
  en: {
    expertsHere: 'Specialists here for you',
    moneyBackPromise: 'Golden guarantee: a refund if the session doesn’t help',
  },
  ar: {
    expertsHere: 'مختصون هنا من أجلك',
    moneyBackPromise: 'الضمان الذهبي: تسترد مبلغك إن لم تفدك الجلسة',
  },
});
