import { defineStrings } from '@/foundation/strings/define';

export const slotsTexts = defineStrings({
  en: {
    schedulingSuccessfully: 'Your session has a new time',
    schedulingSuccessfullySubtitle: 'You’ll find it among your sessions.',
    sessionNotMoved: 'Your session has kept its time',
    timeJustTaken: 'Somebody has just booked this time. Please choose another one.',
  },
  ar: {
    schedulingSuccessfully: 'تغيّر وقت جلستك',
    schedulingSuccessfullySubtitle: 'ستجدها بين جلساتك.',
    sessionNotMoved: 'لم يتغيّر وقت جلستك',
    timeJustTaken: 'حُجز هذا الوقت قبل قليل. اختر وقتًا آخر.',
  },
});
