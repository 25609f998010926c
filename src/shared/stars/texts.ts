import { defineStrings } from '@/foundation/strings/define';

export const starsTexts = defineStrings({
  en: {
    notGood: 'Not good',
    okay: 'Okay',
    good: 'Good',
    veryGood: 'Very good',
    Excellent: 'Excellent',
    ratingNotSent: 'Your rating hasn’t arrived',

    programRate: 'Rate the program',
    programRateQuestion: 'How was the program?',
    eventRate: 'Rate the event',
    eventRateQuestion: 'How was the event?',
  },
  ar: {
    notGood: 'غير جيد',
    okay: 'مقبول',
    good: 'جيد',
    veryGood: 'جيد جدًا',
    Excellent: 'ممتاز',
    ratingNotSent: 'لم يصل تقييمك',

    programRate: 'قيّم البرنامج',
    programRateQuestion: 'كيف كان البرنامج؟',
    eventRate: 'قيّم اللقاء',
    eventRateQuestion: 'كيف كان اللقاء؟',
  },
});
