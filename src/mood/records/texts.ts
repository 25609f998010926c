import { defineStrings } from '@/foundation/strings/define';

export const recordsTexts = defineStrings({ en: {}, ar: {} });
