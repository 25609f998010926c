import { defineStrings } from '@/foundation/strings/define';

export const medicalDocumentsTexts = defineStrings({
  en: { downloadNow: 'Download', savedSuccess: 'Saved. You will find it among your downloads.' },
  ar: { downloadNow: 'تنزيل', savedSuccess: 'تم الحفظ. ستجده ضمن ملفاتك المنزَّلة.' },
});
