import { defineStrings } from '@/foundation/strings/define';

export const homeBottomTexts = defineStrings({
  en: {
    aboutYou: 'A few words about you',
    aboutYouHint: 'A few questions before your session',
    answerNow: 'Answer',
  },
  ar: {
    aboutYou: 'كلمات قليلة عنك',
    aboutYouHint: 'أسئلة قليلة قبل جلستك',
    answerNow: 'أجب',
  },
});
