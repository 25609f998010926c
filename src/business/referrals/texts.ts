import { defineStrings } from '@/foundation/strings/define';

export const businessReferralsTexts = defineStrings({ en: {}, ar: {} });
