import { defineStrings } from '@/foundation/strings/define';

export const communityStrings = defineStrings({ en: {}, ar: {} });
