import { defineStrings } from '@/foundation/strings/define';

export const businessStrings = defineStrings({ en: {}, ar: {} });
