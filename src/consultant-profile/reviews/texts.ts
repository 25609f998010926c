import { defineStrings } from '@/foundation/strings/define';

export const reviewsTexts = defineStrings({
  en: {
    reviews: 'Reviews',
    overall: 'ratings in all',
    starsOfFive: '{val} of 5 stars',
    newest: 'Newest',
    oldest: 'Oldest',
    mostLiked: 'Most liked',
    noSuchReviews: 'Nobody has written about this rating yet.',

    like: 'Like',
    translate2: 'Translate',
    errorHappendTryAgain: 'That didn’t work. Try again',
    translateToEnglishBy: 'Translated into English by',
    translateToArabicBy: 'Translated into Arabic by',
    halvioTeam: 'Halvio team',
  },
  ar: {
    reviews: 'التقييمات',
    overall: 'إجمالي التقييمات',
    starsOfFive: '{val} من 5 نجوم',
    newest: 'الأحدث',
    oldest: 'الأقدم',
    mostLiked: 'الأكثر إعجابًا',
    noSuchReviews: 'لم يكتب أحد بهذا التقييم بعد.',

    like: 'إعجاب',
    translate2: 'ترجمة',
    errorHappendTryAgain: 'تعذّر ذلك. حاول مرة أخرى',
    translateToEnglishBy: 'مترجم إلى الإنجليزية بواسطة',
    translateToArabicBy: 'مترجم إلى العربية بواسطة',
    halvioTeam: 'فريق هالفيو',
  },
});
