import { defineStrings } from '@/foundation/strings/define';

export const supportHelpTexts = defineStrings({ en: {}, ar: {} });
