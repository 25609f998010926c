import { defineStrings } from '@/foundation/strings/define';

export const guideTexts = defineStrings({
  en: {
    consultantGuide: 'Suggested for you',
    consultantSearchTitle: 'Looking for the right person',
    consultantSearchDetails: 'Somebody who fits your answers and has free time soon.',
    guideNotLoaded: 'We couldn’t finish looking',
    guideNotLoadedHint: 'Your answers are still here. Please try again in a moment.',

    consultantGuideTitle: 'Suggested from your answers.',
    press_here: 'Answer again',
    /** The marks below the pages. */
    guidePages: 'Suggestions',

    // a consultant
    consultationMethod2: 'Sessions by',
    notStated: 'Not stated',

    // the last page
    noMatchConsultant: 'Haven’t found the right person?',
    nobodyFits:
      'Nobody who fits all of your answers has free time right now. Other answers may lead to somebody.',
    bookInstantSession2: 'Book an instant session',
    startFrom0: 'Start over',
    showAllConsultants: 'Show all specialists',
  },
  ar: {
    consultantGuide: 'ترشيحاتنا لك',
    consultantSearchTitle: 'نبحث عن المختص المناسب لك',
    consultantSearchDetails: 'مختص يناسب إجاباتك ولديه موعد قريب.',
    guideNotLoaded: 'لم نتمكن من إكمال البحث',
    guideNotLoadedHint: 'إجاباتك محفوظة. حاول مرة أخرى بعد لحظات.',

    consultantGuideTitle: 'ترشيحات مبنية على إجاباتك.',
    press_here: 'أجب من جديد',
    guidePages: 'الترشيحات',

    consultationMethod2: 'طريقة الجلسة',
    notStated: 'غير محدد',

    noMatchConsultant: 'لم تجد المختص المناسب؟',
    nobodyFits: 'لا يوجد الآن مختص يناسب كل إجاباتك ولديه موعد قريب. قد تجد المناسب لك بإجابات أخرى.',
    bookInstantSession2: 'احجز جلسة فورية',
    startFrom0: 'ابدأ من جديد',
    showAllConsultants: 'عرض كل المختصين',
  },
});
