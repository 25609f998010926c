import { defineStrings } from '@/foundation/strings/define';

export const assessmentsReminderTexts = defineStrings({
  en: {
    remindMe: 'Remind me',
    sendAlertEvery6Weeks: 'Every 6 weeks, to see how you are by then',
  },
  ar: {
    remindMe: 'ذكّرني',
    sendAlertEvery6Weeks: 'كل 6 أسابيع، لترى كيف أصبحت حالك',
  },
});
