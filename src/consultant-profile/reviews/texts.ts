import { defineStrings } from '@/foundation/strings/define';

export const reviewsTexts = defineStrings({
  en: {
    overall: 'ratings in all',
    noSuchReviews: 'Nobody has written about this rating yet.',

    like: 'Like',
    translate2: 'Translate',
    errorHappendTryAgain: 'That didn’t work. Try again',
    translateToEnglishBy: 'Translated into English by',
    translateToArabicBy: 'Translated into Arabic by',
  },
  ar: {
    overall: 'إجمالي التقييمات',
    noSuchReviews: 'لم يكتب أحد بهذا التقييم بعد.',

    like: 'إعجاب',
    translate2: 'ترجمة',
    errorHappendTryAgain: 'تعذّر ذلك. حاول مرة أخرى',
    translateToEnglishBy: 'مترجم إلى الإنجليزية بواسطة',
    translateToArabicBy: 'مترجم إلى العربية بواسطة',
  },
});
