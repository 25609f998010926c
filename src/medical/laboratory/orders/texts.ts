import { defineStrings } from '@/foundation/strings/define';

export const medicalOrdersTexts = defineStrings({ en: {}, ar: {} });
