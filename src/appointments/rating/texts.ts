import { defineStrings } from '@/foundation/strings/define';

export const ratingTexts = defineStrings({
  en: {
    followUpMessage: 'Your specialist is following up with you.',
    rateTheSession: 'Rate the session',
    rateQuestion: 'How was your session?',
    rateQuestionWithConsultant: 'How was it to talk with your specialist?',
  },
  ar: {
    followUpMessage: 'مختصك يتابع معك.',
    rateTheSession: 'تقييم الجلسة',
    rateQuestion: 'كيف كانت جلستك؟',
    rateQuestionWithConsultant: 'كيف كان تواصلك مع المختص؟',
  },
});
