import { defineStrings } from '@/foundation/strings/define';

export const insuranceApprovalsTexts = defineStrings({ en: {}, ar: {} });
