/*
 * The English and Arabic wording for the banner, the section and the sheet of the shyness scale.
 * Both languages hold the same keys. `usersTookTest` has to keep `{number}` in each, since the
 * section fills in the count under that name.
 */
import { defineStrings } from '@/foundation/strings/define';

export const shynessTexts = defineStrings({
  en: {
    beforeCourse: 'Before the course',
    afterCourse: 'After the course',
    startNow3: 'Start now',
    usersTookTest: 'People who have taken it: {number}',
    shynessCourseCompleteMessage: 'Well done, you have finished the course',
    shynessCourseCompleteMessage2: 'Take the assessment once more and see what has changed',
    againNow: 'Take it again now',
    ShynessScaleMessage: 'Find out how much shyness holds you back',
  },
  ar: {
    beforeCourse: 'قبل الدورة',
    afterCourse: 'بعد الدورة',
    startNow3: 'ابدأ الآن',
    usersTookTest: 'عدد من أجروا هذا المقياس: {number}',
    shynessCourseCompleteMessage: 'أحسنت، أكملت الدورة',
    shynessCourseCompleteMessage2: 'أعد المقياس لترى ما الذي تغيّر',
    againNow: 'أعد المقياس الآن',
    ShynessScaleMessage: 'اعرف إلى أي حد يعيقك الخجل',
  },
});
