import { defineStrings } from '@/foundation/strings/define';

/** Said by both questionnaires. */
export const answersTexts = defineStrings({
  en: {
    importance_of_questions_desc:
      'Your answers tell your consultant what matters, so that you don’t have to explain everything again. Take your time. You can skip whatever you don’t want to answer.',
    start: 'Start',
    progressOfQuestions: 'Answered so far',
    setYourBirthYear: 'Year of birth',
    turnToYear: 'Turn the wheel, or tap the year',
    chosenYear: (year: number) => `Year of birth: ${year}`,
    answersNotLoaded: 'We couldn’t load the earlier answers',
    answersNotLoadedHint: 'They are safe with us. Please try again, so that nothing is asked twice.',
    married: 'Married',
    single: 'Single',
    widower: 'Widowed',
    divorce: 'Divorced',
    dontPreferToAnswer: 'I’d rather not say',
    preparatorySchool: 'Middle school',
    highSchool: 'High school',
    deploma: 'Diploma',
    bachelor: 'Bachelor’s degree',
    postgraduate: 'Postgraduate degree',
  },
  ar: {
    importance_of_questions_desc:
      'تُعرّف إجاباتك المختص بما يهمّك، فلا تضطر إلى شرح كل شيء من جديد. خذ وقتك، ويمكنك تخطّي أي سؤال لا تودّ الإجابة عنه.',
    start: 'ابدأ',
    progressOfQuestions: 'ما أُجيب عنه حتى الآن',
    setYourBirthYear: 'سنة الميلاد',
    turnToYear: 'حرّك العجلة أو اضغط على السنة',
    chosenYear: (year: number) => `سنة الميلاد: ${year}`,
    answersNotLoaded: 'تعذّر تحميل الإجابات السابقة',
    answersNotLoadedHint: 'هي محفوظة لدينا. حاول مرة أخرى حتى لا نكرّر أي سؤال.',
    married: 'متزوج/ة',
    single: 'أعزب/عزباء',
    widower: 'أرمل/ة',
    divorce: 'مطلّق/ة',
    dontPreferToAnswer: 'أفضّل عدم الإجابة',
    preparatorySchool: 'المرحلة المتوسطة',
    highSchool: 'المرحلة الثانوية',
    deploma: 'دبلوم',
    bachelor: 'بكالوريوس',
    postgraduate: 'دراسات عليا',
  },
});
