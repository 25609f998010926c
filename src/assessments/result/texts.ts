import { defineStrings } from '@/foundation/strings/define';

export const assessmentsResultTexts = defineStrings({
  en: {
    result: 'Your result',
    scoreOf: '{number} of {count}',
    highLevel: 'high',
    averageLevel: 'average',
    lowLevel: 'low',
    recommendProgram: 'A program that may help you',
    bookSessionWithConsultant: 'Talk to a specialist',
    bookAnInstantSession: 'Talk to somebody now',
    instantSession: 'Instant session',
    bookNowToContactSpecialist: 'Book now and a specialist will be with you in a few minutes',
    letsBookCourse: 'A course about shyness',
  },
  ar: {
    result: 'نتيجتك',
    scoreOf: '{number} من {count}',
    highLevel: 'مرتفع',
    averageLevel: 'متوسط',
    lowLevel: 'منخفض',
    recommendProgram: 'برنامج قد يفيدك',
    bookSessionWithConsultant: 'تحدث مع مختص',
    bookAnInstantSession: 'تحدث مع مختص الآن',
    instantSession: 'جلسة فورية',
    bookNowToContactSpecialist: 'احجز الآن ليتواصل معك مختص خلال دقائق',
    letsBookCourse: 'دورة عن الخجل',
  },
});
