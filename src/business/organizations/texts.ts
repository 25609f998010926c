import { defineStrings } from '@/foundation/strings/define';

export const businessOrganizationsTexts = defineStrings({ en: {}, ar: {} });
