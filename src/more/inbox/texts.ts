import { defineStrings } from '@/foundation/strings/define';

export const moreInboxTexts = defineStrings({ en: {}, ar: {} });
