import { defineStrings } from '@/foundation/strings/define';

export const insuranceLinkTexts = defineStrings({ en: {}, ar: {} });
