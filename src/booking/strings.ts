import { defineStrings } from '@/foundation/strings/define';

export const bookingStrings = defineStrings({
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
