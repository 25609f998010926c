import { defineStrings } from '@/foundation/strings/define';

export const homeStrings = defineStrings({ en: {}, ar: {} });
