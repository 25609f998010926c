import { defineStrings } from '@/foundation/strings/define';

export const reviewsTexts = defineStrings({
  en: {
    overall: 'ratings in all',
    noSuchReviews: 'No reviews with these stars',

    like: 'Like',
  },
  ar: {
    overall: 'إجمالي التقييمات',
    noSuchReviews: 'لا توجد تقييمات بهذه النجوم',

    like: 'إعجاب',
  },
});
