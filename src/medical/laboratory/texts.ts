import { defineStrings } from '@/foundation/strings/define';

export const medicalLaboratoryTexts = defineStrings({ en: {}, ar: {} });
