import { defineStrings } from '@/foundation/strings/define';

export const bannersTexts = defineStrings({
  en: {
    sessionPackages: 'Several sessions at a lower price',
    insuredSessions: 'Sessions that your insurance pays for',
    laboratoryTests: 'Laboratory tests',
  },
  ar: {
    sessionPackages: 'عدة جلسات بسعر أقل',
    insuredSessions: 'جلسات يغطيها تأمينك',
    laboratoryTests: 'تحاليل طبية',
  },
});
