import { defineStrings, joinStrings } from '@/foundation/strings/define';
import { choicesTexts } from './choices/texts';
import { instantTexts } from './instant/texts';
import { optionsTexts } from './options/texts';
import { sheetTexts } from './sheet/texts';
import { successTexts } from './success/texts';

/** Each screen has a file of its own for its texts; here is what they share. */
const common = defineStrings({
  en: {
    // header of the booking sheet
    newConsultation2: 'Book a session',
    selectDate2: 'Choose a day and time',

    // month calendar
    previousMonth: 'Previous month',
    nextMonth: 'Next month',
  },
  ar: {
    newConsultation2: 'حجز جلسة',
    selectDate2: 'اختر اليوم والوقت',

    previousMonth: 'الشهر السابق',
    nextMonth: 'الشهر التالي',
  },
});

export const bookingStrings = joinStrings(
  common,
  choicesTexts,
  instantTexts,
  optionsTexts,
  sheetTexts,
  successTexts,
);
