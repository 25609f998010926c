import { defineStrings } from '@/foundation/strings/define';

export const supportStrings = defineStrings({ en: {}, ar: {} });
