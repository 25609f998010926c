import { defineStrings } from '@/foundation/strings/define';

export const homeBottomTexts = defineStrings({
  en: {
    aboutYou: 'Help your specialist get to know you',
    aboutYouHint: 'A few questions before your session',
    answerNow: 'Answer',
  },
  ar: {
    aboutYou: 'ساعد مختصك على التعرّف عليك',
    aboutYouHint: 'أسئلة قليلة قبل جلستك',
    answerNow: 'أجب',
  },
});
