import { defineStrings } from '@/foundation/strings/define';

export const callsStrings = defineStrings({ en: {}, ar: {} });
