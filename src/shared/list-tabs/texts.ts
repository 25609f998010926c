import { defineStrings } from '@/foundation/strings/define';

export const listTabsTexts = defineStrings({
  en: {
    courseSort: 'Sort',
    courseSortBy: 'Sort by',
    courseDemand: 'Demand',
    courseMostDemanded: 'Most joined',
    courseRating: 'Rating',
    courseRatingHighest: 'Highest rated',
    coursePrice: 'Price',
    coursePriceHighest: 'Highest',
    coursePriceLowest: 'Lowest',
  },
  ar: {
    courseSort: 'ترتيب',
    courseSortBy: 'الترتيب حسب',
    courseDemand: 'الإقبال',
    courseMostDemanded: 'الأكثر انضمامًا',
    courseRating: 'التقييم',
    courseRatingHighest: 'الأعلى تقييمًا',
    coursePrice: 'السعر',
    coursePriceHighest: 'الأعلى',
    coursePriceLowest: 'الأقل',
  },
});
