import { defineStrings } from '@/foundation/strings/define';

export const insuranceRequestTexts = defineStrings({ en: {}, ar: {} });
