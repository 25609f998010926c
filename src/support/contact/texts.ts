import { defineStrings } from '@/foundation/strings/define';

export const supportContactTexts = defineStrings({ en: {}, ar: {} });
