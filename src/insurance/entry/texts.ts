import { defineStrings } from '@/foundation/strings/define';

export const insuranceEntryTexts = defineStrings({ en: {}, ar: {} });
