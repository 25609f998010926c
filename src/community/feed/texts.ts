import { defineStrings } from '@/foundation/strings/define';

export const feedTexts = defineStrings({ en: {}, ar: {} });
