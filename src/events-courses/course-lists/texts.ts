import { defineStrings } from '@/foundation/strings/define';

export const courseListsTexts = defineStrings({
  en: {
    allCourses: 'All courses',
    myCourses: 'My courses',
    loadingCoursesError: 'The courses couldn’t be loaded',
    noCoursesYet: 'No courses here yet',
    coursesWithVal: { one: '1 course', two: '2 courses', few: 'courses', many: 'courses' },
  },
  ar: {
    allCourses: 'كل الدورات',
    myCourses: 'دوراتي',
    loadingCoursesError: 'تعذّر تحميل الدورات',
    noCoursesYet: 'لا توجد دورات هنا بعد',
    coursesWithVal: { one: 'دورة واحدة', two: 'دورتان', few: 'دورات', many: 'دورة' },
  },
});
