import { defineStrings } from '@/foundation/strings/define';

export const consentTexts = defineStrings({
  en: {
    shareYourAnswers: 'May we share your answers?',
    savedEitherWay: 'Whatever you choose, your result is saved and you see it right away.',
    savedOnceSignedIn: 'Whatever you choose, your result is saved and you see it once you have signed in.',
    shareAnswers: 'Yes, share them',
    doNotShareAnswers: 'No, don’t share',
    answersStillHere: 'That didn’t work. Your answers are still here, so please try again.',
    alreadyShared: 'Your answers were saved and shared at your first press.',
    alreadySharedHint: 'Customer service can take that back.',
    unknownScale: 'This assessment can’t be opened',
    unknownScaleHint: 'Go back and choose it again from the list.',
  },
  ar: {
    shareYourAnswers: 'هل تسمح لنا بمشاركة إجاباتك؟',
    savedEitherWay: 'أيًا كان اختيارك، تُحفظ نتيجتك وتظهر لك مباشرة.',
    savedOnceSignedIn: 'أيًا كان اختيارك، تُحفظ نتيجتك وتظهر لك بعد تسجيل الدخول.',
    shareAnswers: 'نعم، أوافق',
    doNotShareAnswers: 'لا، لا تشاركوها',
    answersStillHere: 'لم ينجح ذلك. إجاباتك ما زالت هنا، حاول مرة أخرى.',
    alreadyShared: 'حُفظت إجاباتك وتمت مشاركتها عند ضغطتك الأولى.',
    alreadySharedHint: 'يمكن لخدمة العملاء إلغاء المشاركة.',
    unknownScale: 'تعذّر فتح هذا المقياس',
    unknownScaleHint: 'ارجع واختره من القائمة مرة أخرى.',
  },
});
