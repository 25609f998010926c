import { defineStrings } from '@/foundation/strings/define';

export const homeFrameTexts = defineStrings({
  en: {
    theSessions: 'Sessions',
    measures: 'Assessments',
    supportGroups: 'Support groups',
    recordedCourses: 'Courses',
  },
  ar: {
    theSessions: 'الجلسات',
    measures: 'المقاييس',
    supportGroups: 'مجموعات الدعم',
    recordedCourses: 'الدورات',
  },
});
