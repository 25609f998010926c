import { defineStrings } from '@/foundation/strings/define';

export const moreDocumentsTexts = defineStrings({
  en: { vatCertificate: 'VAT certificate' },
  ar: { vatCertificate: 'شهادة ضريبة القيمة المضافة' },
});
