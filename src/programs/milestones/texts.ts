import { defineStrings } from '@/foundation/strings/define';

export const milestonesTexts = defineStrings({
  en: {
    sessionNumber: 'Session',
    notDoneYet: 'Not done yet',
    progressNotLoaded: 'Your progress couldn’t be loaded',
    progressNotLoadedHint: 'Nothing is lost. Try again in a moment.',
  },
  ar: {
    sessionNumber: 'الجلسة',
    notDoneYet: 'لم يتم بعد',
    progressNotLoaded: 'تعذّر تحميل تقدمك',
    progressNotLoadedHint: 'لم يضِع شيء. حاول بعد قليل.',
  },
});
