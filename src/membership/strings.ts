import { defineStrings } from '@/foundation/strings/define';

export const membershipStrings = defineStrings({ en: {}, ar: {} });
