import { defineStrings } from '@/foundation/strings/define';

export const listTexts = defineStrings({
  en: {
    noAppointment: 'Your sessions will be here once you have booked one.',
  },
  ar: {
    noAppointment: 'ستجد جلساتك هنا بعد أن تحجزها.',
  },
});
