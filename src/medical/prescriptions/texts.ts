import { defineStrings } from '@/foundation/strings/define';

export const medicalPrescriptionsTexts = defineStrings({ en: {}, ar: {} });
