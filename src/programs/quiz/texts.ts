import { defineStrings } from '@/foundation/strings/define';

export const quizTexts = defineStrings({
  en: {
    quiz: 'Exercise',
    previousQuestion: 'Back to the question before',
    yourAnswer: 'Your answer',
    writeYourAnswer: 'Write your answer here',
    youCanWriteAnything: 'Write whatever comes to mind. There is no wrong answer.',
    questionsSuccessfullyAnswered: 'Your answers are saved. Well done for taking this time for yourself.',
    quizNotSaved: 'Your answers aren’t all sent yet. They are safe on this device. Please try again.',
    quizNotSavedInTab:
      'Your answers aren’t all sent yet. They are kept as long as this tab is open. Please try again.',
    quizNotSent: 'Your exercise isn’t sent yet',
    quizNotLoaded: 'The exercise couldn’t be loaded',
    quizEmpty: 'This exercise has no questions yet',
  },
  ar: {
    quiz: 'التمرين',
    previousQuestion: 'رجوع إلى السؤال السابق',
    yourAnswer: 'إجابتك',
    writeYourAnswer: 'اكتب إجابتك هنا',
    youCanWriteAnything: 'اكتب كل ما يخطر في بالك، فلا توجد إجابة خاطئة.',
    questionsSuccessfullyAnswered: 'حُفظت إجاباتك. أحسنت بتخصيص هذا الوقت لنفسك.',
    quizNotSaved: 'لم تُرسل كل إجاباتك بعد، وهي محفوظة على هذا الجهاز. حاول مرة أخرى.',
    quizNotSavedInTab: 'لم تُرسل كل إجاباتك بعد، وهي محفوظة ما دامت علامة التبويب هذه مفتوحة. حاول مرة أخرى.',
    quizNotSent: 'لم يُرسل تمرينك بعد',
    quizNotLoaded: 'تعذّر تحميل التمرين',
    quizEmpty: 'لا توجد أسئلة في هذا التمرين بعد',
  },
});
