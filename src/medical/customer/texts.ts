import { defineStrings } from '@/foundation/strings/define';

export const medicalCustomerTexts = defineStrings({ en: {}, ar: {} });
