import { defineStrings } from '@/foundation/strings/define';

export const trackerTexts = defineStrings({
  en: {
    moodTrackerIntro: 'Enables you to register your daily mode and track your feeling status at any time',
    moodTrackerSoon: 'SOON',
    moodTrackerSlides: 'About the mood tracker',
  },
  ar: {
    moodTrackerIntro: 'سجّل مزاجك كل يوم، وتابع كيف تشعر في أي وقت',
    moodTrackerSoon: 'قريبًا',
    moodTrackerSlides: 'عن متابعة المزاج',
  },
});
