import { defineStrings } from '@/foundation/strings/define';

export const medicalCatalogueTexts = defineStrings({ en: {}, ar: {} });
