import { defineStrings } from '@/foundation/strings/define';

export const signInStrings = defineStrings({ en: {}, ar: {} });
