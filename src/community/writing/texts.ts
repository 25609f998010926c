import { defineStrings } from '@/foundation/strings/define';

export const writingTexts = defineStrings({ en: {}, ar: {} });
