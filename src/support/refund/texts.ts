import { defineStrings } from '@/foundation/strings/define';

export const supportRefundTexts = defineStrings({ en: {}, ar: {} });
