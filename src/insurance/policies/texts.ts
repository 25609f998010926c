import { defineStrings } from '@/foundation/strings/define';

export const insurancePoliciesTexts = defineStrings({ en: {}, ar: {} });
