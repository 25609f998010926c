import { defineStrings } from '@/foundation/strings/define';

export const businessPortalTexts = defineStrings({ en: {}, ar: {} });
