import { defineStrings } from '@/foundation/strings/define';

export const medicalPharmacyTexts = defineStrings({ en: {}, ar: {} });
