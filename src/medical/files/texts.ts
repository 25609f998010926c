import { defineStrings } from '@/foundation/strings/define';

export const medicalFilesTexts = defineStrings({ en: {}, ar: {} });
