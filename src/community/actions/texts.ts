import { defineStrings } from '@/foundation/strings/define';

export const actionsTexts = defineStrings({ en: {}, ar: {} });
