import { defineStrings } from '@/foundation/strings/define';

export const offersTexts = defineStrings({
  en: {
    thankYouOnJourney: 'Thank you for your trust',
    thankYouOnJourneyMessage: 'I’m holding a time for your next session',
    withYouOnWellnessJourney: 'I’m with you on your way',
    withYouOnWellnessJourneyMessage:
      'These are the sessions that I recommend for you. Choose what suits you.',
    discountAvailableFor48hours: 'Your discount is there for a short time',
    thankYouForChoosingMe: 'Thank you for choosing me',
    consultantRecommendedProgramForYou: 'I recommend a program for you',
    packageSessions: (count: number) => `${count} sessions`,
    endsIn: 'Ends in',
    treatmentPlanDetails: 'Recommended for you',
    appointmentsCount: 'Sessions',
    appointmentsDuration: 'Length of a session',
    additionalDetails: 'Notes',
    treatmentDetails: 'The plan',
    treatmentGoal: 'The goal',
  },
  ar: {
    thankYouOnJourney: 'شكرًا على ثقتك',
    thankYouOnJourneyMessage: 'أحتفظ لك بموعد لجلستك القادمة',
    withYouOnWellnessJourney: 'معك في رحلتك نحو العافية',
    withYouOnWellnessJourneyMessage: 'هذه الجلسات التي أوصي بها لك. اختر ما يناسبك.',
    discountAvailableFor48hours: 'خصمك متاح لفترة محدودة',
    thankYouForChoosingMe: 'شكرًا على اختيارك لي',
    consultantRecommendedProgramForYou: 'أوصي لك ببرنامج',
    packageSessions: (count: number) =>
      count === 2 ? 'جلستان' : `${count} ${count > 10 ? 'جلسة' : 'جلسات'}`,
    endsIn: 'ينتهي خلال',
    treatmentPlanDetails: 'توصية لك',
    appointmentsCount: 'عدد الجلسات',
    appointmentsDuration: 'مدة الجلسة',
    additionalDetails: 'ملاحظات',
    treatmentDetails: 'الخطة',
    treatmentGoal: 'الهدف',
  },
});
