import { defineStrings } from '@/foundation/strings/define';

export const insuranceStrings = defineStrings({ en: {}, ar: {} });
