import { defineStrings } from '@/foundation/strings/define';

export const chatStrings = defineStrings({
  en: {
    howAreYouToday: 'How are you today?',
    addYourMood: 'Take a moment for yourself and note how you feel.',
  },
  ar: {
    howAreYouToday: 'كيف حالك اليوم؟',
    addYourMood: 'خذ لحظة لنفسك وسجّل كيف تشعر.',
  },
});
