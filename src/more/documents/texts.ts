import { defineStrings } from '@/foundation/strings/define';

export const moreDocumentsTexts = defineStrings({
  en: { vatCertificate: 'VAT certificate', webPageNotLoaded: 'The page couldn’t be loaded' },
  ar: { vatCertificate: 'شهادة ضريبة القيمة المضافة', webPageNotLoaded: 'تعذّر تحميل الصفحة' },
});
