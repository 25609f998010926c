import { defineStrings } from '@/foundation/strings/define';

export const choicesTexts = defineStrings({
  en: {
    appointmentDuration2: 'Length of the session',
    recommended2: 'Recommended',
    theSessions2: 'Number of sessions',
  },
  ar: {
    appointmentDuration2: 'مدة الجلسة',
    recommended2: 'ننصح به',
    theSessions2: 'عدد الجلسات',
  },
});
