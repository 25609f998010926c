import { defineStrings } from '@/foundation/strings/define';

export const supportTicketChatTexts = defineStrings({ en: {}, ar: {} });
