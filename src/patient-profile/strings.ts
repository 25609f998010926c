import { defineStrings } from '@/foundation/strings/define';

export const patientProfileStrings = defineStrings({ en: {}, ar: {} });
