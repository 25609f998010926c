import { defineStrings } from '@/foundation/strings/define';

export const chatMessagesStrings = defineStrings({ en: {}, ar: {} });
