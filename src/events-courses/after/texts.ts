import { defineStrings } from '@/foundation/strings/define';

export const afterTexts = defineStrings({
  en: {
    eventSurveyModalMessage: 'Would you answer a few questions about the event?',
    startRate: 'Start',
  },
  ar: {
    eventSurveyModalMessage: 'هل تجيب عن بضعة أسئلة حول اللقاء؟',
    startRate: 'ابدأ',
  },
});
