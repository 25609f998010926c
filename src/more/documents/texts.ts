import { defineStrings } from '@/foundation/strings/define';

export const moreDocumentsTexts = defineStrings({ en: {}, ar: {} });
