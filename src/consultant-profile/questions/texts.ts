import { defineStrings } from '@/foundation/strings/define';

export const questionsTexts = defineStrings({
  en: {
    patientQuestions: 'Questions and answers',
    seeAll: 'See all',
    noAnswersYet: 'No questions have been answered yet.',

    askConsultantTitle: 'Is there something you’d like to know?',
    askConsultantDescription: 'Ask before you book. The answer will appear here.',
    askQuestionAddQuestionSubmit: 'Ask a question',
    askConsultant: 'Ask the specialist',

    askConsultantDescriptionBottomSheet: 'Write a short question. The answer will appear on this profile.',
    askConsultantPrivacy:
      'Others will be able to read it with the answer. Please leave out names and contact details.',
    askConsultantTitleBottomSheet: 'Your question',
    askConsultantPlaceholder: 'For example: what happens in a first session?',
    wordsWithVal: '{val}/{questionLength}',
    questionMissing: 'Please write something first.',

    questionSubmittedTitle: 'Your question was sent',
    questionSubmittedDescription: 'The answer will appear on this profile.',
  },
  ar: {
    patientQuestions: 'أسئلة وأجوبة',
    seeAll: 'عرض الكل',
    noAnswersYet: 'لا توجد أسئلة مُجاب عنها بعد.',

    askConsultantTitle: 'هل لديك سؤال؟',
    askConsultantDescription: 'اسأل قبل أن تحجز، وسيظهر الرد هنا.',
    askQuestionAddQuestionSubmit: 'اطرح سؤالًا',
    askConsultant: 'اسأل المختص',

    askConsultantDescriptionBottomSheet: 'اكتب سؤالًا قصيرًا. سيظهر الرد في هذا الملف.',
    askConsultantPrivacy: 'سيقرؤه الآخرون مع الرد، فلا تذكر أسماء أو بيانات تواصل.',
    askConsultantTitleBottomSheet: 'سؤالك',
    askConsultantPlaceholder: 'مثلًا: كيف تكون الجلسة الأولى؟',
    wordsWithVal: '{val}/{questionLength}',
    questionMissing: 'اكتب شيئًا أولًا.',

    questionSubmittedTitle: 'أُرسل سؤالك',
    questionSubmittedDescription: 'سيظهر الرد في هذا الملف.',
  },
});
