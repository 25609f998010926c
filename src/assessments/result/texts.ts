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
    helpAtOnce:
      'One of your answers speaks of thoughts of death or of hurting yourself. Please don’t stay alone with them: talk to somebody close to you now, or call for help.',
    bookAnInstantSession: 'Book an instant session',
    instantSession: 'Instant session',
    bookNowToContactSpecialist: 'Book now to talk to a specialist',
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
    helpAtOnce:
      'في إجاباتك أفكار عن الموت أو عن إيذاء نفسك. لا تبقَ وحدك معها: تحدث الآن مع شخص قريب منك أو اطلب المساعدة بالهاتف.',
    bookAnInstantSession: 'احجز جلسة فورية',
    instantSession: 'جلسة فورية',
    bookNowToContactSpecialist: 'احجز الآن لتتحدث مع مختص',
    letsBookCourse: 'دورة عن الخجل',
  },
});
