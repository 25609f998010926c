import { defineStrings } from '@/foundation/strings/define';

export const reviewsTexts = defineStrings({
  en: {
    courseRate: 'Rate the course',
    courseRateQuestion: 'How was the course for you?',
    noCourseReviews: 'No reviews with these stars',
  },
  ar: {
    courseRate: 'تقييم الدورة',
    courseRateQuestion: 'كيف كانت الدورة بالنسبة لك؟',
    noCourseReviews: 'لا توجد تقييمات بهذه النجوم',
  },
});
