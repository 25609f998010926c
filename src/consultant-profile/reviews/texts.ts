import { defineStrings } from '@/foundation/strings/define';

export const reviewsTexts = defineStrings({
  en: {
    overall: 'ratings in all',
    noSuchReviews: 'Nobody has written about this rating yet.',

    like: 'Like',
  },
  ar: {
    overall: 'إجمالي التقييمات',
    noSuchReviews: 'لم يكتب أحد بهذا التقييم بعد.',

    like: 'إعجاب',
  },
});
