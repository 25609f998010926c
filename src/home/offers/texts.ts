import { defineStrings } from '@/foundation/strings/define';

export const homeOffersTexts = defineStrings({
  en: {
    coupleConsultants: 'Specialists for couples',

    freeSession: 'Your first session, free',
    freeSessionSubtitle: 'Meet a specialist and see how it feels',
    CoupleTherapy: 'Couples',
    CoupleTherapySubTitle: 'For the two of you, together',
    explorationSession: 'Not sure where to begin?',
    explorationSessionSubtitle: 'A few questions show you who can help',
    selfDevelopment: 'Self-development',
    selfDevelopmentSubtitle: 'For habits, goals and confidence',

    stopAndBreathe: 'Pause and breathe',
    free3: 'Free',
    innovativeWithTivra: 'Calm exercises with Tivra',
    downloadTivra: 'Get the app',
    openTivra: 'Tivra, the breathing app',
  },
  ar: {
    coupleConsultants: 'مختصون للأزواج',

    freeSession: 'جلستك الأولى مجانًا',
    freeSessionSubtitle: 'تعرّف على مختص وجرّب بنفسك',
    CoupleTherapy: 'جلسات للأزواج',
    CoupleTherapySubTitle: 'لكما معًا',
    explorationSession: 'لا تعرف من أين تبدأ؟',
    explorationSessionSubtitle: 'أسئلة قليلة تدلّك على من يساعدك',
    selfDevelopment: 'تطوير الذات',
    selfDevelopmentSubtitle: 'للعادات والأهداف والثقة بالنفس',

    stopAndBreathe: 'توقّف وتنفّس',
    free3: 'مجاني',
    innovativeWithTivra: 'تمارين هادئة مع تيفرا',
    downloadTivra: 'حمّل التطبيق',
    openTivra: 'تيفرا، تطبيق التنفس',
  },
});
