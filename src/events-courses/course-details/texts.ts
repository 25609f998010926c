import { defineStrings } from '@/foundation/strings/define';

export const courseDetailsTexts = defineStrings({
  en: {
    courseDescription: 'About the course',
    content: 'What’s inside',
    courseGoals: 'What you will take with you',
    createdBy: 'By',
    registerNow2: 'Join the course',
    shareCourse: 'Share the course',
    courseNotLoaded: 'The course couldn’t be loaded',
    lockedFilm: 'Join the course to watch',
    seenShare: '{val}% watched',
  },
  ar: {
    courseDescription: 'عن الدورة',
    content: 'المحتوى',
    courseGoals: 'ماذا ستكسب من الدورة؟',
    createdBy: 'إعداد',
    registerNow2: 'انضم إلى الدورة',
    shareCourse: 'مشاركة الدورة',
    courseNotLoaded: 'تعذّر تحميل الدورة',
    lockedFilm: 'انضم إلى الدورة للمشاهدة',
    seenShare: 'شاهدت {val}%',
  },
});
