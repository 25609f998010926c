import { defineStrings } from '@/foundation/strings/define';

export const dailyTexts = defineStrings({
  en: {
    mood_history: 'Mood history',
    moodRecommendations: 'For you today',
    sameFeelingForNumDays: 'Perhaps you already felt like this',
    recommended: 'Recommended for you',
    changeYourFeeling: 'How do you feel now?',
    UpdateFeeling: 'Update',
  },
  ar: {
    mood_history: 'سجل المزاج',
    moodRecommendations: 'لك اليوم',
    sameFeelingForNumDays: 'ربما شعرت بهذا أيضًا',
    recommended: 'مقترح لك',
    changeYourFeeling: 'كيف تشعر الآن؟',
    UpdateFeeling: 'تحديث',
  },
});
