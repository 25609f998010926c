import { defineStrings } from '@/foundation/strings/define';

export const assessmentsMeasuresTexts = defineStrings({
  en: {
    // The name of the app stands between the two.
    mentalHealthIsImportant: 'Your mental health matters. The',
    measures2: 'assessments show how you are',
    takeExercisesHint: 'Choose one, and answer as it is for you. They’re all free.',
    minutes2: 'minutes',
    timesTaken: 'taken {0} times',
  },
  ar: {
    mentalHealthIsImportant: 'صحتك النفسية مهمة، ومقاييس',
    measures2: 'تساعدك على أن تعرف كيف حالك',
    takeExercisesHint: 'اختر مقياسًا، وأجب بما ينطبق عليك. كلها مجانية.',
    minutes2: 'دقائق',
    timesTaken: 'عدد من أجابوا عنه: {0}',
  },
});
