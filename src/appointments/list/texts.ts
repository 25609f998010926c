/*
 * Holds the list's sentence for having no appointments, in English and Arabic.
 */
import { defineStrings } from '@/foundation/strings/define';

export const listTexts = defineStrings({
  en: {
    noAppointment: 'You can book a session whenever you like.',
  },
  ar: {
    noAppointment: 'يمكنك حجز جلسة متى شئت.',
  },
});
