import { defineStrings } from '@/foundation/strings/define';

export const homeFiguresTexts = defineStrings({
  en: {
    notAlone: 'You are not alone in this',
    minutesOfConsultation: 'Minutes of listening',
    minutesOfFreeAppointments: 'Minutes of free sessions',
    communityServiceProvided: 'Given to the community',
    service_satisfaction_rate: 'Satisfied with their sessions',
    service_rates_count: 'Ratings by patients',
    privacyNote: 'Your texts with specialists are encrypted',
  },
  ar: {
    notAlone: 'لست وحدك في هذا',
    minutesOfConsultation: 'دقيقة من الإصغاء',
    minutesOfFreeAppointments: 'دقيقة من الجلسات المجانية',
    communityServiceProvided: 'خدمة للمجتمع',
    service_satisfaction_rate: 'راضون عن جلساتهم',
    service_rates_count: 'تقييم من المستفيدين',
    privacyNote: 'رسائلك المكتوبة مع المختصين مشفّرة',
  },
});
