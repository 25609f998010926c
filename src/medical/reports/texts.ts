import { defineStrings } from '@/foundation/strings/define';

export const medicalReportsTexts = defineStrings({ en: {}, ar: {} });
