import { defineStrings } from '@/foundation/strings/define';

export const matchingStrings = defineStrings({ en: {}, ar: {} });
