import { defineStrings } from '@/foundation/strings/define';

export const sheetTexts = defineStrings({ en: {}, ar: {} });
