import { defineStrings } from '@/foundation/strings/define';

export const homeOnePageTexts = defineStrings({
  en: {
    counselingSession: 'Book a session',
    counselingSessionSubtitle: 'Choose your consultant and the time that suits you',
  },
  ar: {
    counselingSession: 'احجز جلسة',
    counselingSessionSubtitle: 'اختر المختص والوقت الذي يناسبك',
  },
});
