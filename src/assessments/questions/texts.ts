import { defineStrings } from '@/foundation/strings/define';

export const questionTexts = defineStrings({
  en: {
    doYoWantCloseExam: 'Your answers stay here until you close the app, so you can go on later.',
    mustSelectAnswer: 'Please choose an answer first.',
    questionOf: 'Question {0} of {1}',
  },
  ar: {
    doYoWantCloseExam: 'تبقى إجاباتك محفوظة هنا إلى أن تغلق التطبيق، ويمكنك المتابعة لاحقًا.',
    mustSelectAnswer: 'اختر إجابة أولًا.',
    questionOf: 'السؤال {0} من {1}',
  },
});
