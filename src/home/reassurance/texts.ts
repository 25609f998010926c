import { defineStrings } from '@/foundation/strings/define';

export const homeReassuranceTexts = defineStrings({
  en: {
    heyUser: 'Hello {name}',
    freeSessionAwaits: 'Somebody is here to listen, whenever you need it',
    freeSession2: 'Free session ends in',
    chat2: 'Open chat',
    loadingSessionError: 'Your session couldn’t be opened. Check your connection and try again.',
  },
  ar: {
    heyUser: 'أهلًا {name}',
    freeSessionAwaits: 'هناك من يستمع إليك، متى احتجت',
    freeSession2: 'تنتهي جلستك المجانية بعد',
    chat2: 'افتح المحادثة',
    loadingSessionError: 'تعذّر فتح جلستك. تحقّق من اتصالك وحاول مرة أخرى.',
  },
});
