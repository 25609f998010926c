import { defineStrings } from '@/foundation/strings/define';

export const checkoutStrings = defineStrings({ en: {}, ar: {} });
