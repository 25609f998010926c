import { defineStrings } from '@/foundation/strings/define';

export const patientProfileStrings = defineStrings({
  en: {
    guardianNeeded: 'A guardian is needed',
    under18V2: 'Under 18, a guardian has to agree before a session can be booked.',
    start3: 'Add a guardian',
    generalApproval: 'Consent to treatment',
  },
  ar: {
    guardianNeeded: 'نحتاج إلى موافقة ولي الأمر',
    under18V2: 'لمن هم دون 18 عامًا، يلزم أن يوافق ولي الأمر قبل حجز الجلسة.',
    start3: 'أضف ولي الأمر',
    generalApproval: 'الموافقة على العلاج',
  },
});
