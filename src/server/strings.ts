import { defineStrings } from '@/foundation/strings/define';

export const serverStrings = defineStrings({ en: {}, ar: {} });
