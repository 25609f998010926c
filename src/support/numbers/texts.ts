import { defineStrings } from '@/foundation/strings/define';

export const supportNumbersTexts = defineStrings({ en: {}, ar: {} });
