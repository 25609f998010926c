import { defineStrings } from '@/foundation/strings/define';

export const courseListsTexts = defineStrings({
  en: {
    allCourses: 'All courses',
    myCourses: 'My courses',
    loadingCoursesError: 'The courses couldn’t be loaded',
    noCoursesYet: 'No courses here yet',
    coursesWithVal: { one: '1 course', two: '2 courses', few: 'courses', many: 'courses' },
    programsWithVal: { one: '1 program', two: '2 programs', few: 'programs', many: 'programs' },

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
    allCourses: 'كل الدورات',
    myCourses: 'دوراتي',
    loadingCoursesError: 'تعذّر تحميل الدورات',
    noCoursesYet: 'لا توجد دورات هنا بعد',
    coursesWithVal: { one: 'دورة واحدة', two: 'دورتان', few: 'دورات', many: 'دورة' },
    programsWithVal: { one: 'برنامج واحد', two: 'برنامجان', few: 'برامج', many: 'برنامجًا' },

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
