import { defineStrings } from '@/foundation/strings/define';

export const supportTicketsTexts = defineStrings({ en: {}, ar: {} });
