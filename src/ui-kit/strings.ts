import { defineStrings } from '@/foundation/strings/define';

export const uiKitStrings = defineStrings({ en: {}, ar: {} });
