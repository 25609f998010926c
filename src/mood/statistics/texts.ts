import { defineStrings } from '@/foundation/strings/define';

export const statisticsTexts = defineStrings({
  en: {
    selectedDays: 'Your days',
    weekly: 'Week',
    monthly: 'Month',
    noMoodRegistered: 'No mood recorded yet',
    moodChart: 'Your week',
    enterMoodThisWeek: 'Note a mood, and your week takes shape here',
    makesYouShine: 'What you named most',
    moodActivities: 'What was behind your moods',
    noActivitiesMoodRegistered: 'You haven’t named anything in this time.',
    moodDetails: 'Your mood',
    dayWithoutRecord: 'nothing recorded',
  },
  ar: {
    selectedDays: 'أيامك',
    weekly: 'أسبوع',
    monthly: 'شهر',
    noMoodRegistered: 'لم تسجل مزاجًا بعد',
    moodChart: 'أسبوعك',
    enterMoodThisWeek: 'سجّل مزاجك ليظهر أسبوعك هنا',
    makesYouShine: 'أكثر ما ذكرته',
    moodActivities: 'ما كان وراء مزاجك',
    noActivitiesMoodRegistered: 'لم تذكر شيئًا في هذه الفترة.',
    moodDetails: 'مزاجك',
    dayWithoutRecord: 'لم يُسجَّل شيء',
  },
});
