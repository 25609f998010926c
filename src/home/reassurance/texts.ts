import { defineStrings } from '@/foundation/strings/define';

export const homeReassuranceTexts = defineStrings({
  en: {
    heyUser: 'Hello {name}',
    freeSessionAwaits: 'Your free session is waiting for you',
    freeSession2: 'Free session ends in',
    chat2: 'Open chat',
    loadingSessionError: 'Your session couldn’t be opened. Check your connection and try again.',
  },
  ar: {
    heyUser: 'أهلًا {name}',
    freeSessionAwaits: 'جلستك المجانية بانتظارك',
    freeSession2: 'تنتهي جلستك المجانية بعد',
    chat2: 'افتح المحادثة',
    loadingSessionError: 'تعذّر فتح جلستك. تحقّق من اتصالك وحاول مرة أخرى.',
  },
});
