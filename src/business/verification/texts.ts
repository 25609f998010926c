import { defineStrings } from '@/foundation/strings/define';

export const businessVerificationTexts = defineStrings({ en: {}, ar: {} });
