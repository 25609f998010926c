import { defineStrings } from '@/foundation/strings/define';

export const medicalStrings = defineStrings({ en: {}, ar: {} });
