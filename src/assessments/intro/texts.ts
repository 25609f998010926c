import { defineStrings } from '@/foundation/strings/define';

export const assessmentsIntroTexts = defineStrings({
  en: {
    tryAndShareWithMeAssessment: 'Try it, and tell me what you think:',
    shareMeasure: 'Share this assessment',
    numberOfQuestions: { one: 'One question', two: '2 questions', few: 'questions', many: 'questions' },
    oneOnEachPage: 'One at a time, and none of them has a wrong answer',
    takeYourTime: 'Take as long as you need',
  },
  ar: {
    tryAndShareWithMeAssessment: 'جرّبه وأخبرني برأيك:',
    shareMeasure: 'مشاركة هذا المقياس',
    numberOfQuestions: { one: 'سؤال واحد', two: 'سؤالان', few: 'أسئلة', many: 'سؤالًا' },
    oneOnEachPage: 'واحدًا بعد الآخر، ولا إجابة خاطئة بينها',
    takeYourTime: 'خذ ما تحتاج إليه من وقت',
  },
});
