import { defineStrings } from '@/foundation/strings/define';

export const insuranceInstantTexts = defineStrings({ en: {}, ar: {} });
