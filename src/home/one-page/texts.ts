import { defineStrings } from '@/foundation/strings/define';

export const homeOnePageTexts = defineStrings({
  en: {
    counselingSession: 'Book a session',
    counselingSessionSubtitle: 'Choose your specialist and your time',
  },
  ar: {
    counselingSession: 'احجز جلسة',
    counselingSessionSubtitle: 'اختر المختص والوقت الذي يناسبك',
  },
});
