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

    askConsultantDescriptionBottomSheet:
      'Write a short question. We’ll let you know when the answer is here.',
    askConsultantPrivacy:
      'Others will be able to read it with the answer. Please leave out names and contact details.',
    askConsultantTitleBottomSheet: 'Your question',
    askConsultantPlaceholder: 'For example: what happens in a first session?',
    wordsWithVal: '{val}/{questionLength}',
    questionMissing: 'Please write something first.',

    questionSubmittedTitle: 'Your question was sent',
    questionSubmittedDescription: 'We’ll let you know when the answer is here.',
  },
  ar: {
    patientQuestions: 'أسئلة وأجوبة',
    seeAll: 'عرض الكل',
    noAnswersYet: 'لا توجد أسئلة مُجاب عنها بعد.',

    askConsultantTitle: 'هل لديك سؤال؟',
    askConsultantDescription: 'اسأل قبل أن تحجز، وسيظهر الرد هنا.',
    askQuestionAddQuestionSubmit: 'اطرح سؤالًا',
    askConsultant: 'اسأل المختص',

    askConsultantDescriptionBottomSheet: 'اكتب سؤالًا قصيرًا، وسنخبرك عند وصول الرد.',
    askConsultantPrivacy: 'سيقرؤه الآخرون مع الرد، فلا تذكر أسماء أو بيانات تواصل.',
    askConsultantTitleBottomSheet: 'سؤالك',
    askConsultantPlaceholder: 'مثلًا: كيف تكون الجلسة الأولى؟',
    wordsWithVal: '{val}/{questionLength}',
    questionMissing: 'اكتب شيئًا أولًا.',

    questionSubmittedTitle: 'أُرسل سؤالك',
    questionSubmittedDescription: 'سنخبرك عند وصول الرد.',
  },
});
