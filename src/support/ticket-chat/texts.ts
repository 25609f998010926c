import { defineStrings } from '@/foundation/strings/define';

export const supportTicketChatTexts = defineStrings({
  en: { ticketChatNotLoaded: 'We couldn’t load the messages' },
  ar: { ticketChatNotLoaded: 'تعذّر تحميل الرسائل' },
});
