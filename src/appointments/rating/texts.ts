import { defineStrings } from '@/foundation/strings/define';

export const ratingTexts = defineStrings({
  en: {
    followUpMessage: 'This session follows up on an earlier one.',
    rateTheSession: 'Rate the session',
    rateQuestion: 'How was your session?',
    rateQuestionWithConsultant: 'How was it to talk with your specialist?',
  },
  ar: {
    followUpMessage: 'هذه الجلسة متابعة لجلسة سابقة.',
    rateTheSession: 'تقييم الجلسة',
    rateQuestion: 'كيف كانت جلستك؟',
    rateQuestionWithConsultant: 'كيف كان تواصلك مع المختص؟',
  },
});
